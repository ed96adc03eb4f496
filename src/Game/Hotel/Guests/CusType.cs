/*
 * Tells special guests from normal ones, as CustomerController.IsSpecialCus asks.
 */
namespace GamePlay;

public enum CusType { Normal = 0, Special = 1 }
