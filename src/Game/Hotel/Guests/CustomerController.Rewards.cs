/*
 * Turns what a guest has received into coins, keys and smiles for the level. Payments go through
 * Pay, which adds the bubble's status and position to the price. Room prices depend on roomInfor,
 * so SetRoomInfor has to store the room before anything is counted.
 */
namespace GamePlay;

// What guests give.
public sealed partial class CustomerController
{
    public bool cusSmile { get; private set; } = true;

    /// <summary>
    /// Compares the room's order code with the current step, so it only answers for the room
    /// request while that step is in progress. A room without a code never matches.
    /// </summary>
    bool HasWishedRoom => roomInfor.nameCodeOrder != "" && roomInfor.nameCodeOrder == currentFoodInfor?.nameCode;

    /// <summary>The guest gets a room, and pays for it.</summary>
    public void SetRoomInfor(RoomInfor room, bool ignoreAddKey)
    {
        roomInfor = room;
        // Room caches its lookup here; without the reset it would go on returning the item of an
        // earlier room.
        roomUI = null;
        if (ignoreAddKey) return;
        Level.AddKeysRoom();
        CheckToAddMatchKey();
        AddCoinCheckIn();
    }

    void CheckToAddMatchKey()
    {
        if (!GamePlayManager.StillCounts || !HasWishedRoom) return;
        Level.AddMatchKey();
        ShowEffect(EffectType.ThankYou, 0);
    }

    void AddCoinCheckIn() => Pay(APIManager.GetPriceRoomCheckIn(roomInfor, bubble.status, HasWishedRoom));

    public void AddCoinCheckOut()
    {
        if (!GamePlayManager.StillCounts) return;
        GamePlayManager.dataCount.num_cus_checkout++;
        Pay(APIManager.GetPriceRoomCheckOut(roomInfor, bubble.status));
        CheckToAddSmile();
    }

    public void AddCoinServeFood(FoodInfor food) => Pay(APIManager.GetPriceFood(food, bubble.status));

    void Pay(int coins) => Level.TakePay(coins, bubble.status, bubble.Node.WorldPosition, isMale);

    void CheckToAddSmile()
    {
        // Decided at check-out: a smile taken away and not recovered by then earns nothing.
        if (!CusHasSmile()) return;
        Level.AddSmile();
        ShowEffect(EffectType.AddSmile, 1);
    }

    void ShowEffect(EffectType type, int amount) => EffectManager.Instance?.CreatAnim(type, bubble.Node.WorldPosition, amount, isMale);

    /// <summary>Never sad for long, where smiles count at all.</summary>
    public bool CusHasSmile() => cusSmile &&
        (GamePlayManager.currentMode != LevelModeType.Normal || GameUtils.IsFeatureUnlocked(GamePlayDataManager.generalData.unlockSmile));

    /// <summary>
    /// Lasts until RecoverSmile, or until DestroyCus sets the smile again for the next guest.
    /// </summary>
    public void RemoveCusSmile() => cusSmile = false;
    public void RecoverSmile() => cusSmile = true;

    public void PlaySoundHappy()
    {
        if (soundHappy != "") AudioManager.Instance.PlayAudio(soundHappy);
    }

    public void PlaySoundAngry()
    {
        if (soundAngry != "") AudioManager.Instance.PlayAudio(soundAngry);
    }

    public void StopSoundAngry()
    {
        if (soundAngry != "") AudioManager.Instance.StopSingleAudio(soundAngry);
    }
}
