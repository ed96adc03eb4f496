using Lobbyhop.Host.Drawing;

/// <summary>The hotel in its landscape. It grows with the upgrades that are bought for it.</summary>
public sealed class MapHouse : Component
{
    int shown = -1;

    /// <summary>From the plainest to the finest house.</summary>
    public List<Node> grades = [];

    /// <summary>The part of all upgrades that each next grade takes.</summary>
    public List<float> steps = [.3f, .7f];

    protected override void OnEnable()
    {
        EventManager.Subscribe<UpgradeItemEvent>(this, OnUpgrade);
        Show(Grade());
    }

    protected override void OnDisable() => EventManager.Unsubscribe<UpgradeItemEvent>(OnUpgrade);

    int Grade()
    {
        float part = UpgradeUtils.GetUpgradedPart(GamePlay.GamePlayManager.currentHotel);
        return Math.Min(steps.Count(s => part >= s), grades.Count - 1);
    }

    void Show(int grade)
    {
        shown = grade;
        for (int i = 0; i < grades.Count; i++) grades[i].Active = i == grade;
    }

    void OnUpgrade(UpgradeItemEvent e)
    {
        if (Grade() != shown) Run(Grow());
    }

    /// <summary>When the player sees it.</summary>
    IEnumerator<Wait> Grow()
    {
        yield return Wait.Until(PopupManager.Instance.IsNoActivePopup);
        int grade = Grade();
        if (grade == shown) yield break;
        Show(grade);
        var house = grades[grade];
        house.Scale = new(.9f, .6f);
        house.ScaleTo(1, .6f).Eased(Ease.OutBack);
        foreach (float x in new[] { -3f, 0, 3 }) Effects.Show("dust", house.WorldPosition + new Vector2(x, .3f), Layer.Default, size: 4);
        Effects.Show("confetti", Vector2.Zero);
        AudioManager.Instance.PlayAudio(AudioConstant.Clean_Done);
    }
}
