namespace GamePlay;

/// <summary>How a reason for losing is shown.</summary>
static class LoseReason
{
    /// <summary>The broken rule's picture; empty for a goal that was missed.</summary>
    public static string ConditionIcon(GamePreviousState reason) => reason switch
    {
        GamePreviousState.Trash => "iconTrash",
        GamePreviousState.MissKey => "missKey",
        GamePreviousState.MissOrder => "missOrder",
        _ => "",
    };

    public static string Icon(GamePreviousState reason) => reason switch
    {
        GamePreviousState.NotEnoughCoin => GamePlayManager.currentMode == LevelModeType.Tulip ? "coin_default" : "coin" + GamePlayManager.currentHotel,
        GamePreviousState.NotEnoughLike => "like",
        GamePreviousState.NotEnoughSmile => "smile",
        GamePreviousState.NotEnoughKey => "key",
        GamePreviousState.NotEnoughMatchKey => "match_key",
        _ => ConditionIcon(reason),
    };
}
