using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>Something that a guest gives. What the level counts flies to its goal, all else is seen for a moment.</summary>
public sealed class EffectItem : Component
{
    const float Arc = .9f, FadeOut = .2f;

    /// <summary>Where an effect begins at most, so that none reaches the top bar. One limit for all kinds keeps them apart.</summary>
    const float Highest = 1.8f;

    /// <summary>How far an effect reaches to the side, in world units.</summary>
    const float Reach = 2.5f;

    /// <summary>The same for coins and candy, which are shown one above the other.</summary>
    const float AmountRise = 26, AmountSeconds = 1.2f;
    const float SmileRise = 10, SmileSeconds = .5f;

    public EffectType fxType;

    /// <summary>What is seen over the guest.</summary>
    public Node root = null!;
    public Label? txtNum;
    public Image? imgIcon;

    /// <summary>What flies.</summary>
    public Node? iconFly;
    public Image? imgFly;
    public float timeFlyToTopbar = .6f;

    public Person? thankSkeleton;

    /// <summary>One for each voice.</summary>
    public List<string> listThankAnim = [];

    Vector2 rootStart, flyStart, mirror;

    static LevelData Level => GamePlayManager.Instance!.currentLevelData;
    static string Coin => GamePlayManager.currentMode == LevelModeType.Tulip ? "coin_default" : "coin" + GamePlayManager.currentHotel;

    protected override void OnCreate() => (rootStart, flyStart) = (root.Position, iconFly?.Position ?? default);

    public void ShowAnim(Vector2 creatPos, int number, bool isMale)
    {
        Node.WorldPosition = creatPos with { Y = Math.Min(creatPos.Y, Highest) };
        mirror = new(IsLeftOfReceptionist(creatPos) ? -1 : 1, 1);
        root.Position = rootStart * mirror;
        root.Opacity = 1;
        root.Active = true;
        if (iconFly != null) iconFly.Active = false;
        switch (fxType)
        {
            case EffectType.AddCoin:
                ShowNumber(GamePlayManager.boostData.doubleIncome ? number * 2 : number);
                imgIcon!.Picture = imgFly!.Picture = Coin;
                Rise(AmountRise, AmountSeconds);
                FadeAfter(AmountSeconds);
                if (APIManager.IsLevelCoin(Level)) Fly();
                break;
            case EffectType.AddCandy:
                ShowNumber(number);
                Rise(AmountRise, AmountSeconds);
                FadeAfter(AmountSeconds);
                break;
            case EffectType.AddSmile:
                Rise(SmileRise, SmileSeconds);
                if (APIManager.IsLevelSmile(Level)) Node.After(SmileSeconds, FlyAway);
                else FadeAfter(SmileSeconds);
                break;
            case EffectType.AddLike when !APIManager.IsLevelLike(Level):
                FadeAfter(1);
                break;
            case EffectType.AddLike:
                FlyAway();
                break;
            case EffectType.ThankYou:
                SayThanks(isMale);
                break;
        }
    }

    void ShowNumber(int number)
    {
        txtNum!.Text = $"+{number}";
        txtNum.Node.Active = number != 0;
    }

    void Rise(float height, float seconds)
    {
        root.Scale = new(.5f);
        root.ScaleTo(1, .25f).Eased(Ease.OutBack);
        root.MoveTo(root.Position + new Vector2(0, height), seconds);
    }

    /// <summary>The layouts put effects to the right of the guest, where they would cover her face.</summary>
    static bool IsLeftOfReceptionist(Vector2 place) =>
        ReceptionistController.Instance?.Node.WorldPosition - place is { X: > 0 and < Reach, Y: > -Reach and < 0 };

    void FadeAfter(float seconds) => root.Sequence().Wait(seconds - FadeOut).Append(root.FadeTo(0, FadeOut)).Then(Hide);

    void Hide() => Node.Active = false;

    void FlyAway()
    {
        root.Active = false;
        Fly();
        Node.After(timeFlyToTopbar + FadeOut, Hide);
    }

    void Fly()
    {
        (iconFly!.Active, imgFly!.Enabled, iconFly.Position, iconFly.Scale) = (true, true, flyStart * mirror, Vector2.One);
        var bar = UiTopbarGameplay.Instance!;
        iconFly.ThrowWorldTo(bar.GetPosIconGoal(), Arc, timeFlyToTopbar).Eased(Ease.InSine).Then(() =>
        {
            bar.ZoomIconTopbar();
            // Its light stays a little longer than the thing itself.
            imgFly.Enabled = false;
            Node.After(FadeOut, () => iconFly.Active = false);
        });
    }

    void SayThanks(bool isMale)
    {
        int index = Stage.Random.Next(listThankAnim.Count);
        thankSkeleton!.Play(listThankAnim[index], loop: false);
        AudioManager.Instance.PlaySoundThank(isMale, index);
        FadeAfter(thankSkeleton.LengthOf(listThankAnim[index]));
    }
}
