using Lobbyhop.Host.Drawing;

/// <summary>The hotel in its landscape. It grows with the upgrades that are bought for it.</summary>
public sealed class MapHouse : Component
{
    const float GrowSeconds = .6f, LookSeconds = 2;

    static readonly Latest<MapHouse> current = new();
    static readonly PerSave<Dictionary<int, int>> gradesSeen = new(static () => []);

    int shown = -1;

    /// <summary>From the plainest to the finest house.</summary>
    public List<Node> grades = [];

    /// <summary>The part of all upgrades that each next grade takes.</summary>
    public List<float> steps = [.25f, .65f];

    public static MapHouse? Current => current.Value;

    /// <summary>It is finer by now than the player has seen it.</summary>
    public bool CanGrow => Grade() != shown;

    static int Hotel => GamePlay.GamePlayManager.currentHotel;

    protected override void OnCreate() => current.Value = this;

    protected override void OnEnable()
    {
        this.Listen<UpgradeItemEvent>(OnUpgrade);
        Show(Math.Min(Grade(), gradesSeen.Value.GetValueOrDefault(Hotel, grades.Count)));
    }

    int Grade()
    {
        float part = UpgradeUtils.GetUpgradedPart(Hotel);
        return Math.Min(steps.Count(s => part >= s), grades.Count - 1);
    }

    void Show(int grade)
    {
        shown = gradesSeen.Value[Hotel] = grade;
        for (int i = 0; i < grades.Count; i++) grades[i].Active = i == grade;
    }

    void OnUpgrade(UpgradeItemEvent e)
    {
        if (CanGrow) Run(GrowInSight());
    }

    IEnumerator<Wait> GrowInSight()
    {
        yield return Wait.Until(PopupManager.Instance.IsNoActivePopup);
        if (CanGrow) Grow(null);
    }

    /// <param name="then">When the player has had a look.</param>
    public void Grow(Action? then)
    {
        int grade = Grade();
        Show(grade);
        var house = grades[grade];
        house.Scale = new(.9f, .6f);
        house.ScaleTo(1, GrowSeconds).Eased(Ease.OutBack);
        foreach (float x in new[] { -3f, 0, 3 }) Effects.Show("dust", house.WorldPosition + new Vector2(x, .3f), Layer.Default, size: 4);
        Effects.Show("confetti", Vector2.Zero);
        if (then != null) Node.After(LookSeconds, then);
    }
}
