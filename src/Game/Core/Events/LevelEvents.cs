/// <summary>A timed unlimited booster has started or run out.</summary>
public struct BoostUnlimitGPChangeEvent
{
    public BoostType boostType;
    public bool hasUnlimit;
}

/// <summary>Play goes on after a pause, or begins.</summary>
public struct GamePauseContinueEvent;

/// <summary>The player leaves a level from the pause popup.</summary>
public struct GamePauseQuitEvent;

/// <summary>A tick of the link-dot level's clock.</summary>
public struct TimerEvent
{
    /// <summary>Whole seconds since the level began, without its pauses.</summary>
    public int time;
}

/// <summary>The level-goal popup was closed without playing.</summary>
public struct LevelGoalQuit;

namespace GamePlay
{
    public struct ChangeStageEndlessEvent;

    /// <summary>A guest left a named order queue.</summary>
    public struct CusRemoveFromDicEvent(string dic)
    {
        public string dicName = dic;
    }
}
