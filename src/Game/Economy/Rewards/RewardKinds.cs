/// <summary>Which booster a kind of reward is.</summary>
static class RewardKinds
{
    /// <summary>
    /// Covers boosters and booster cards that are owned by number. Timed and mini-game kinds give
    /// null here and have their own methods below, so a null does not yet mean that the reward is
    /// no booster.
    /// </summary>
    public static BoostType? BoosterOf(RewardType type) => type switch
    {
        RewardType.SuperStaff => BoostType.SuperStaff,
        RewardType.Rocket => BoostType.Rocket,
        RewardType.Genie => BoostType.Genie,
        RewardType.SuperMachines => BoostType.SuperMachines,
        RewardType.DoubleIncome => BoostType.DoubleIncome,
        RewardType.CardSuperMachine => BoostType.CardSuperMachine,
        RewardType.CardDoubleIncome => BoostType.CardDoubleIncome,
        RewardType.CardSuperStaff => BoostType.CardSuperStaff,
        RewardType.CardRocket => BoostType.CardRocket,
        RewardType.CardGenie => BoostType.CardGenie,
        RewardType.DoubleCandy => BoostType.DoubleCandy,
        _ => null,
    };

    /// <summary>
    /// Gives the same booster as the counted kind: SUPER_STAFF_UNLIMIT and SuperStaff both lead to
    /// BoostType.SuperStaff. The result alone does not tell them apart, and the reward's number
    /// means seconds here, not pieces.
    /// </summary>
    public static BoostType? UnlimitedBoosterOf(RewardType type) => type switch
    {
        RewardType.SUPER_STAFF_UNLIMIT => BoostType.SuperStaff,
        RewardType.SUPER_MACHINE_UNLIMIT => BoostType.SuperMachines,
        RewardType.DOUBLE_INCOME_UNLIMIT => BoostType.DoubleIncome,
        _ => null,
    };

    /// <summary>
    /// Only these four kinds are boosters; MINI_GAME_STONE gives null in all three methods.
    /// </summary>
    public static BoostType? MiniGameBoosterOf(RewardType type) => type switch
    {
        RewardType.MINI_GAME_RESET => BoostType.MiniGameReset,
        RewardType.MINI_GAME_UNDO => BoostType.MiniGameUndo,
        RewardType.MINI_GAME_ADD_TUBE => BoostType.MiniGameAddTube,
        RewardType.MINI_GAME_HINT => BoostType.MiniGameHint,
        _ => null,
    };
}
