/*
 * Keeps two flags for each of three boosters: whether the level uses it and whether that use is
 * unlimited. A NeedMinus property is true only when the first is set and the second is not.
 */
namespace GamePlay;

/// <summary>The boosters that a level is played with. Unlimited ones cost nothing.</summary>
public sealed class UsingBoostData
{
    public bool superStaff;
    public bool superMachines;
    public bool doubleIncome;
    public bool superStaffUnlimit;
    public bool superMachinesUnlimit;
    public bool doubleIncomeUnlimit;

    public bool NeedMinusSuperStaff => superStaff && !superStaffUnlimit;
    public bool NeedMinusSuperMachine => superMachines && !superMachinesUnlimit;
    public bool NeedMinusDoubleIncome => doubleIncome && !doubleIncomeUnlimit;

    /// <summary>
    /// A new flag has to join this chain, or its value outlives the reset.
    /// </summary>
    public void Reset() => superStaff = superMachines = doubleIncome = superStaffUnlimit = superMachinesUnlimit = doubleIncomeUnlimit = false;
}
