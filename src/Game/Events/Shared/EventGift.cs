/// <summary>A gift that the server has just confirmed: it is granted at once, then flies out of the popup and opens.</summary>
static class EventGift
{
    const float Pause = .5f, FlightSeconds = 1.5f;
    static readonly Vector2 startScale = new(.5f);

    /// <param name="from">In the world.</param>
    /// <param name="onClaim">The popup may be gone by then.</param>
    public static void Give(List<GameRewardItem> rewards, Dictionary<string, object> analytic, Vector2 from, Action onClaim)
    {
        GameUtils.SaveListGameRewardItem(rewards, raiseEvent: false, analytic);
        GameAnalytics.TrackEvent("ClaimFinishHT", analytic);
        PopupManager.Instance.Node.After(Pause, () =>
        {
            UIUtils.HideLoadIndicator();
            UIUtils.CreatBoxAuto(startScale, from, UIGameReward.BoxPosition, FlightSeconds, Open);
        });

        void Open() => UIUtils.CreatRewardBox(new() { rewards = rewards, addReward = false, onClaim = onClaim });
    }
}
