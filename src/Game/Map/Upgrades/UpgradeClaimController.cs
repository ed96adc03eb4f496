/*
 * Unpacks delivered upgrades one after another. Init leads to InitData, which takes one item,
 * claims it and opens the box, after DriveIn for the first item and directly for later ones.
 * OpenBox shows the item and calls InitData again while others remain; after the last it brings up
 * the claim button. A tap on that fires the events and returns to InitData, which looks for new
 * arrivals and finishes if there are none.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The delivery van brings what was bought. Everything is unpacked by itself; the player takes over the last thing.</summary>
public sealed class UpgradeClaimController : UIPopup
{
    static readonly Latest<UpgradeClaimController> last = new();

    List<UpgradeData> datas = [];
    UpgradeData currentData = null!;
    Action? onFinish;
    int mapId = 1;
    string prefixMulti = "";
    /// <summary>
    /// True once the van has set off; later items then skip the drive and play "unbox2".
    /// </summary>
    bool isShowClaim;

    public Label txtName = null!;
    public Image imgItem = null!;
    public Button btnClaim = null!;
    public Node imgCar = null!, carStartPos = null!, carEndPos = null!, panelObject = null!, flare = null!;
    public Person boxObject = null!;

    public static UpgradeClaimController? Instance => last.Value;

    protected override void OnCreate() => last.Value = this;
    protected override void InitEvents() => btnClaim.AddListener(OnClickBtnClaim);

    /// <param name="datas">What has arrived; empty: it looks for itself.</param>
    /// <param name="onFinish">When everything has been taken over.</param>
    public void Init(List<UpgradeData> datas, Action? onFinish, int mapId, string prefixMulti)
    {
        (this.datas, this.onFinish, this.mapId, this.prefixMulti) = (datas, onFinish, mapId, prefixMulti);
        InitData();
    }

    void InitData()
    {
        // Hidden while things are unpacked, so that a tap cannot start InitData beside the running
        // sequence.
        btnClaim.Node.Active = false;
        if (datas.Count == 0) datas = UpgradeUtils.GetListItemsNeedClaim(mapId, out prefixMulti) ?? [];
        if (datas.Count == 0)
        {
            Finish();
            return;
        }
        // Taken from the end: A, B, C are unpacked as C, B, A. The list handed to Init is itself
        // used up.
        currentData = datas[^1];
        datas.RemoveAt(datas.Count - 1);
        // Claimed before anything is shown, so it does not depend on the animation or the button.
        new UpgradeDelivery(mapId, currentData.id).Claim();
        if (isShowClaim) OpenBox("unbox2");
        else DriveIn();
    }

    void DriveIn()
    {
        isShowClaim = true;
        panelObject.Active = boxObject.Node.Active = false;
        (imgCar.At, imgCar.Scale, imgCar.Opacity) = (carStartPos.At, new(.7f), .2f);
        imgCar.FadeTo(1, .5f);
        imgCar.ScaleTo(1, .3f);
        // The box waits for this move of .5 s, the scaling being over after .3 s.
        imgCar.MoveAtTo(carEndPos.At, .5f).Eased(Ease.OutBack).Then(() =>
        {
            boxObject.Node.Active = true;
            OpenBox("unbox");
        });
        AudioManager.Instance.PlayAudio(AudioConstant.Car);
    }

    void Finish()
    {
        var next = onFinish;
        // Cleared before it is called, so that a second Finish cannot run it again.
        onFinish = null;
        OnHideAnimation();
        next?.Invoke();
    }

    void OpenBox(string animation) => boxObject.Play(animation, loop: false, ended: () =>
    {
        // The current item has already left the list, so zero means that this is the last one.
        if (datas.Count == 0) boxObject.Play("idle");
        ShowItem();
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Small_Gift);
        Node.Sequence().Append(imgItem.Node.ScaleTo(1.15f, .15f)).Append(imgItem.Node.ScaleTo(.93f, .15f)).Append(imgItem.Node.ScaleTo(1, .15f)).Then(() =>
        {
            if (datas.Count == 0) btnClaim.Node.Active = true;
            else Node.After(.5f, InitData);
        });
    });

    void ShowItem()
    {
        txtName.SetTextI18n($"Upgrade/{prefixMulti}upgr_{mapId}_{currentData.id}");
        imgItem.Picture = GamePlay.ResourceManager.Instance.GetSpriteGameplay(currentData.img);
        panelObject.Active = true;
        // Off and on again, as the flare is still active from the item before.
        flare.Active = false;
        flare.Active = true;
    }

    public void OnClickBtnClaim()
    {
        Announce(currentData.id, currentData.configName);
        var rows = UpgradeManager.GetUpgradeDatas(mapId)?.data ?? [];
        // Targets without a row in the hotel's table are passed over.
        foreach (int id in currentData.targetIds)
            if (rows.Find(r => r.id == id) is { } target) Announce(id, target.configName);
        EventManager.Fire(new UpgradeItemEvent
        {
            id = currentData.id,
            configName = currentData.configName,
            hotelId = mapId,
            level = currentData.level,
        });
        InitData();
    }

    static void Announce(int id, string configName) => EventManager.Fire(new UpgradeUpdateUiEvent { id = id, configName = configName });
}
