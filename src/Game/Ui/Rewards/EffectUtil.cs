/// <summary>Lets rewards fly from things of the screen.</summary>
public static class EffectUtil
{
    /// <summary>It flies to its number in the top bar.</summary>
    public static void CreatOneItemReward(GameRewardItem rewardItem, Node parent, Node startPos, Action? onFinish = null) =>
        Make<OneItemReward>(parent).SetData(rewardItem, startPos.WorldPosition, onFinish);

    /// <summary>It rises a little, with its amount.</summary>
    public static void CreatRewardFlySimple(GameRewardItem rewardItem, Node parent, Node startPos, Action? onFinish = null) =>
        CreatRewardFlySimple2(rewardItem, parent, startPos.WorldPosition, onFinish);

    public static void CreatRewardFlySimple2(GameRewardItem rewardItem, Node parent, Vector2 startPos, Action? onFinish = null) =>
        Make<ItemFlySimple>(parent).SetData(rewardItem, startPos, onFinish);

    static T Make<T>(Node parent) where T : Component => Stage.Current.Layouts.Make("GiftBox/" + typeof(T).Name, parent).Get<T>()!;
}
