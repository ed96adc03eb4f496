/// <summary>What the map shows by itself of the mini-games.</summary>
public static class MiniGameSteps
{
    /// <summary>The tutorial, once they are open. The map goes on when the player closes the hub.</summary>
    public static Action CanAutoTutMiniGame(Action? next) => () =>
    {
        bool isOpen = GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.miniGameUnlock);
        if (isOpen && TutorialMapManager.Instance.CheckCustomTut("minigame_unlock")) UIMiniGame.nextCallBack = next;
        else next?.Invoke();
    };
}
