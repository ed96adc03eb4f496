/*
 * Holds for three boosters whether each is in use and whether it is unlimited. Set writes both
 * flags of a booster together, Has reads the first, and the NeedMinus properties are true for one
 * that is in use but not unlimited.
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
    /// A type other than the first two is answered as double income, matching where Set stores it.
    /// </summary>
    public bool Has(BoostType type) => type switch
    {
        BoostType.SuperStaff => superStaff,
        BoostType.SuperMachines => superMachines,
        _ => doubleIncome,
    };

    /// <summary>
    /// After Set(SuperStaff, true, true), Has gives true and NeedMinusSuperStaff false.
    /// </summary>
    public void Set(BoostType type, bool use, bool unlimited)
    {
        switch (type)
        {
            case BoostType.SuperStaff: (superStaff, superStaffUnlimit) = (use, unlimited); break;
            case BoostType.SuperMachines: (superMachines, superMachinesUnlimit) = (use, unlimited); break;
            default: (doubleIncome, doubleIncomeUnlimit) = (use, unlimited); break;
        }
    }

    public void Reset() => superStaff = superMachines = doubleIncome = superStaffUnlimit = superMachinesUnlimit =
        doubleIncomeUnlimit = false;
}
