/*
 * The numbers match the hand indexes used by PlayerController.listHand and HandUiController.
 */
namespace GamePlay;

public enum HandType { Left = 0, Right = 1 }
