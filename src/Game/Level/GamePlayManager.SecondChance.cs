/*
 * Applies the rewards of an accepted offer and reopens the level for play. Each reward takes
 * effect in list order, then the flags that ended counting and blocked offers are cleared. Guests
 * and clock are started again only if a reward brought more guests or time.
 */
namespace GamePlay;

// The level goes on after all.
public sealed partial class GamePlayManager
{
    public void TakeSecondChance(List<GameRewardItem> rewards)
    {
        bool longer = false;
        foreach (var reward in rewards)
        {
            switch (reward.type)
            {
                case RewardType.Genie:
                    UsingGenie();
                    break;
                case RewardType.Rocket:
                    UsingRocket();
                    UiTopbarGameplay.Instance?.UsingRocket();
                    EffectManager.Instance?.CreatAnimUsingMusic();
                    break;
                case RewardType.SuperStaff when !boostData.superStaff:
                    boostData.superStaff = true;
                    StaffController.Hurry(true);
                    break;
                // NMC adds guests and NMT adds time; either one sets longer.
                case RewardType.NMC:
                    longer = true;
                    AddCusBySecondChance(reward.number);
                    break;
                case RewardType.NMT:
                    longer = true;
                    UiTopbarGameplay.Instance?.AddTime(reward.number);
                    break;
            }
        }
        // Cleared before guests spawn, since StillCounts rejects pay while finishCountTime is set.
        finishCountTime = showSecondChance = false;
        // A stale reason would be kept by CheckGameResult and select the wrong pack at the next
        // failure.
        previousState = GamePreviousState.None;
        GameSupport.CountUsingNSC();
        if (!longer) return;
        UiTopbarGameplay.Instance?.CountDownCus();
        SpawnCustomer();
    }
}
