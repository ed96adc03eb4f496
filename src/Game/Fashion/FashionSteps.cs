using GamePlay;

/// <summary>What the map shows by itself of the outfits.</summary>
public static class FashionSteps
{
    /// <summary>The tutorial, for those who have not changed the waiter's outfit yet.</summary>
    public static Action CanAutoTutFashion(Action? next) => () =>
    {
        bool isDue = GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.fashionUnlock)
            && DataManager.Get().fashion.CheckUsingFashionDefault(CharType.MainChar);
        if (isDue && TutorialMapManager.Instance.CheckCustomTut("fashion_unlock")) TutorialMapManager.Instance.SetOnFinishCallBack(GoOn);
        else next?.Invoke();

        // The tutorial ends in the open popup, and nothing should cover the new look.
        void GoOn()
        {
            if (Fashion.UIFashion.Instance is { } popup) popup.SetOnHideCallBack(next);
            else next?.Invoke();
        }
    };
}
