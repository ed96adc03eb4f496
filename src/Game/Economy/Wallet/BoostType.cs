/// <summary>Kinds of boosters, and of the cards that turn into them. Saves and tables hold the numbers.</summary>
public enum BoostType
{
    SuperStaff = 0,
    Rocket = 1,
    Genie = 2,
    SuperMachines = 3,
    DoubleIncome = 4,
    InfiniteLives = 5,
    CardSuperStaff = 6,
    CardSuperMachine = 7,
    CardDoubleIncome = 8,
    CardRocket = 9,
    CardGenie = 10,
    SuperStaff_Unlimit = 11,
    SuperMachines_Unlimit = 12,
    DoubleIncome_Unlimit = 13,
    MiniGameReset = 14,
    MiniGameUndo = 15,
    MiniGameAddTube = 16,
    MiniGameHint = 17,
    DoubleCandy = 18,
}
