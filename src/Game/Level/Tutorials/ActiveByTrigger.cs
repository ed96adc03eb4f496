namespace GamePlay;

/// <summary>What a step of a lesson waits for.</summary>
public enum ActiveByTrigger
{
    /// <summary>Guests would begin to come.</summary>
    StartGame = 0,

    /// <summary>A guest shows an order.</summary>
    FoodBubbleShow = 1,
    OnClickFocus = 2,
    OnClickBgOutSide = 3,
    MainCharFinishAction = 4,

    /// <summary>Before the goal is shown.</summary>
    OnSetUpLevel = 5,
    DelayTut = 6,

    /// <summary>A served guest has had time to be happy.</summary>
    OnCusFinishHappy = 7,
    ReceptionFinishAction = 8,
    CusStorageBag = 9,
}
