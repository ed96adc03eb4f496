/*
 * Selects whose layer and animation CharacterBase takes from a LayerData.
 */
namespace GamePlay;

public enum CharType { Customer = 0, MainChar = 1, Reception = 2 }
