/*
 * Looks at the steps of a stay as the hotel's config defines them, and checks that each has the
 * places and exits its kind needs. Whether the exits can be reached is left to WayRules. Codes
 * that listFoodInfor does not know are dropped by StepsOf.
 */
using GamePlay;

namespace Lobbyhop.Pack.Checks.Hotels;

/// <summary>No guest gets stuck in a stay.</summary>
sealed class StepRules(HotelSheet hotel)
{
    public IEnumerable<string> Broken()
    {
        var config = hotel.Config;
        foreach (var step in StepsOf(config.stepDefine[^1]))
            if (step.listIdPostion.Count == 0) yield return $"'{step.nameCode}' ends the stay, so it needs places.";
        foreach (var step in config.stepDefine.SelectMany(StepsOf))
        {
            // Guests leave from a step when a missed order sends them out, or when it is a choice
            // of the last step. An exit of -1 counts as none.
            bool leaves = step.missOrderGoOut || config.stepDefine[^1].subOrder.Contains(step.nameCode);
            if (leaves && (step.missOrderGoToId == -1 || step.doneOrderGoToId == -1))
                yield return $"From '{step.nameCode}' guests leave: it needs both exits.";
            if (step is { cusStatus: CharacterStatus.InRoom, missOrderGoOut: true })
                yield return $"'{step.nameCode}' is ordered in a room, which guests leave by the desk.";
            if (step is { cusStatus: CharacterStatus.StorageBag, addCusToDic: not "" })
                yield return $"'{step.nameCode}' takes a moment only, there is no queue.";
        }
    }

    IEnumerable<FoodInfor> StepsOf(StepDefine step) => step.subOrder.Select(hotel.Config.GetFoodInforByNameCode).OfType<FoodInfor>();
}
