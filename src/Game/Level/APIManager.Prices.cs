/*
 * Turns a guest's mood into coins and builds picture names that carry upgrade levels. Check-in,
 * check-out and food each look up upgrade rows by name and let ByMood pick one of three prices; a
 * missing row adds nothing.
 */
namespace GamePlay;

// What guests pay, by their mood and by what they pay for.
public static partial class APIManager
{
    /// <summary>
    /// The bonus for a matched room does not depend on the mood: an angry price of 20 with a bonus
    /// of 5 gives 25.
    /// </summary>
    public static int GetPriceRoomCheckIn(RoomInfor room, BubbleStatus mood, bool matchedRoom) =>
        UpgradeManager.GetUpgradeData(room.roomName) is not { } row ? 0
        : ByMood(mood, row.checkinPrice, row.checkinSadPrice, row.checkinAngryPrice) + (matchedRoom ? row.checkinBonus : 0);

    public static int GetPriceRoomCheckOut(RoomInfor room, BubbleStatus mood) =>
        UpgradeManager.GetUpgradeData(room.roomName) is not { } row ? 0
        : ByMood(mood, row.checkoutPrice, row.checkoutSadPrice, row.checkoutAngryPrice);

    /// <summary>
    /// Each listed upgrade adds its own price, so two rows of 10 and 15 make 25, and an empty list
    /// makes 0.
    /// </summary>
    public static int GetPriceFood(FoodInfor food, BubbleStatus mood) => food.priceFoodByUpgrade.Sum(name =>
        UpgradeManager.GetUpgradeData(name) is not { } row ? 0 : ByMood(mood, row.foodPrice, row.foodSadPrice, row.foodAngryPrice));

    public static int GetPriceServeBag() => 10;

    static int ByMood(BubbleStatus mood, int happy, int sad, int angry) => mood switch
    {
        BubbleStatus.Happy => happy,
        BubbleStatus.Sad => sad,
        BubbleStatus.Angry => angry,
        _ => 0,
    };

    /// <summary>The picture's name, with the level of each upgrade that changes how it looks.</summary>
    public static string GetNameFoodCustom(FoodInfor food) =>
        food.foodImage + string.Concat(food.loadFoodByUpgrade.Select(n => "-" + UpgradeGameplayManager.GetLevelUpgradeByConfigName(n)));

    /// <summary>
    /// The image name "bed" at upgrade level 2 gives "bed-2".
    /// </summary>
    public static string GetNameResourceByUpgrade(string imageName, string upgradeName) =>
        imageName + "-" + UpgradeGameplayManager.GetLevelUpgradeByConfigName(upgradeName);
}
