namespace GamePlay;

/// <summary>Why the last level ended. Tables and text keys hold the numbers.</summary>
public enum GamePreviousState
{
    Win = 1,
    MissKey = 2,
    MissOrder = 3,
    Trash = 4,
    NotEnoughCoin = 5,
    NotEnoughLike = 6,
    NotEnoughSmile = 7,
    NotEnoughKey = 8,
    NotEnoughTime = 9,
    NotEnoughCus = 10,
    NotEnoughMatchKey = 11,
    None = 12,
}
