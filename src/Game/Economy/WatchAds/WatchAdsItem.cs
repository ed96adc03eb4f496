/*
 * Draws one step of the ladder. Init must come first, because ShowProgress and SetHighLight read
 * the data it stores. ShowProgress sets the whole state from the step's place and the day's
 * progress, so it can be repeated at will, while the two Play methods only animate and call back
 * at their end so that the popup can chain them.
 */
using Lobbyhop.Host.Drawing;

/// <summary>A step of the ad ladder.</summary>
public sealed class WatchAdsItem : Component
{
    public Image imgBg = null!, imgStar = null!, imgProgress = null!;
    public Node highLight = null!, progressRoot = null!, progressNumberRoot = null!, completeRoot = null!, chestRoot = null!;
    public Label txtNumber = null!;
    public RewardItem rewardItem = null!;
    public float bigHeight = 112;

    /// <summary>The seconds of the badge's three swings.</summary>
    public float time1 = .3f, time2 = .2f, time3 = .1f;

    public WatchAdsData data { get; private set; } = null!;

    public void Init(WatchAdsData step, bool hideProgress)
    {
        data = step;
        if (step.is_big != 0) Node.SetSizeHeight(bigHeight);
        progressRoot.Active = !hideProgress;
        txtNumber.Text = step.progress_number == "" ? step.id.ToString() : step.progress_number;
        chestRoot.Active = step.IsChest;
        rewardItem.Node.Active = !step.IsChest;
        // Runs for a chest too, though its reward node is hidden, so each step needs at least one
        // reward.
        rewardItem.SetData(step.reward[0]);
        rewardItem.SetText2(step.reward[0]);
    }

    /// <param name="number">This step's place on the ladder, from 1.</param>
    /// <param name="progress">Steps earned today.</param>
    public void ShowProgress(int number, int progress)
    {
        bool completed = number <= progress;
        // With 3 steps earned, steps 1 to 3 are completed but only bars 1 and 2 are full, as bar 3
        // leads to the unearned step 4.
        imgProgress.Fill = number < progress ? 1 : 0;
        completeRoot.Active = completed && !data.IsChest;
        ShowStar(completed);
        // With 3 earned, step 4 is lit as the next one. A completed chest stays lit instead of
        // getting the complete mark.
        SetHighLight(number == progress + 1 || (completed && data.IsChest));
    }

    void ShowStar(bool earned) => imgStar.Picture = earned ? "star_full" : "star_empty";

    void SetHighLight(bool active)
    {
        highLight.Active = active;
        imgBg.Picture = "ladder_step" + (data.is_big != 0 ? "_big" : "") + (active ? "_next" : "");
    }

    /// <summary>
    /// Fills from the present value to full in one second.
    /// </summary>
    public void PlayAnimSlider(Action onComplete) => Node.Count(imgProgress.Fill, 1, 1, fill => imgProgress.Fill = fill).Then(onComplete);

    public void PlayRotateAnim(Action onComplete)
    {
        ShowStar(earned: true);
        var badge = progressNumberRoot;
        // With the default times the two scalings take .4 seconds and the three swings .6, so
        // onComplete comes after one second.
        Node.Sequence().Append(badge.ScaleTo(1.2f, .2f)).Append(badge.ScaleTo(1, .2f))
            .Append(badge.TurnTo(20, time1)).Append(badge.TurnTo(-3, time2)).Append(badge.TurnTo(0, time3)).Then(onComplete);
    }
}
