/// <summary>What the shared panels need to know of a game.</summary>
public sealed record MiniGameTraits(MinigameType Type, string BestScoreKey, string LevelTerm, string ClaimEvent, string ClaimDetail)
{
    /// <summary>The placement of the video that gives a booster.</summary>
    public required string BoostPlacement { get; init; }

    /// <summary>The event for a tap on that video. Null: one that is named after the booster.</summary>
    public string? BoostClickEvent { get; init; }

    /// <summary>Whether a booster for a video is reported as earned or as bought.</summary>
    public bool IsVideoBoostEarned { get; init; }

    /// <summary>The sounds of a panel that appears and disappears. Null for none.</summary>
    public string? OpenSound { get; init; }
    public string? CloseSound { get; init; }

    /// <summary>Playing again costs no ticket.</summary>
    public bool IsReplayFree { get; init; }

    /// <summary>The finish panel calls a best score a new record, and reports its buttons and runs without a reward.</summary>
    public bool HasDetailedFinish { get; init; } = true;
}
