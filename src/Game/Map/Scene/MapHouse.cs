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
        int grade = Grade();
        if (grade == shown) return;
        Show(grade);
        var house = grades[grade];
        house.Scale = new(.9f, .6f);
        house.ScaleTo(1, .6f).Eased(Ease.OutBack);
        Effects.Show("dust", house);
    }
}
