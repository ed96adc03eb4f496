using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>
/// Makes products one after another, once somebody has started it, until its places are full. The places are its children but the
/// last.
/// </summary>
public sealed class AutoCreatFoodInTime : Component
{
    public ShowFoodTimer timer = null!;
    [Names("upgrade")]
    public string upgradeByConfigName = "";

    bool isWorking;
    int quantity;

    ProductSlots Slots => new(Node);

    protected override void OnEnable()
    {
        timer ??= Get<ShowFoodTimer>()!;
        quantity = UpgradeGameplayManager.GetUpgradeConfig(upgradeByConfigName)?.quantity ?? 1;
        isWorking = false;
        this.Listen(GamePlayManager.onUsingGenie, () => Slots.FillAll(quantity));
    }

    public void DoWorking()
    {
        if (isWorking || Slots.IsFull(quantity)) return;
        isWorking = true;
        timer.Play(timer.GetTimePlay(CharType.Reception), HandleFinish);
    }

    void HandleFinish()
    {
        Slots.FillOne(quantity);
        isWorking = false;
        DoWorking();
        AudioManager.Instance.PlayAudio(AudioConstant.Cook_Done);
    }
}
