using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>
/// A booster that can be taken into a level. A tap picks it; it is paid for when the level begins or goes on. While it
/// is unlimited it is always picked, and free.
/// </summary>
public sealed partial class BoosterButton : Component
{
    public BoostType type;
    public ButtonAnim btnUse = null!;
    public Button btnLock = null!;
    public Node lockRoot = null!, unlockRoot = null!;

    /// <summary>The frame and the badge of a picked one, and those of the others.</summary>
    public Node imgUse = null!, imgNormal = null!, onUseRoot = null!, quantityRoot = null!;
    public Label txtQuantity = null!;
    public Person skeleton = null!;
    public string idleAnimName = "", useAnimName = "";

    /// <summary>Picked here, and not yet paid for.</summary>
    public bool isUsing { get; private set; }

    /// <summary>The running level is played with it.</summary>
    public bool isUsingBefore { get; private set; }
    public bool isUnlock { get; private set; }

    BoosterController? parent;

    static bool InGame => GamePlayManager.Instance is { inGame: true };
    int Owned => CurrencyManager.GetBoosterQuantity(type);

    public void InitParent(BoosterController controller) => parent = controller;

    protected override void OnCreate()
    {
        btnUse.SetAction(() => OnClickBtnUse(checkNumberBoost: true));
        btnLock.AddListener(OnClickBtnLock);
        this.ListenUntilDestroyed<BoostChangeEvent>(UpdateQuantity);
        this.ListenUntilDestroyed<GamePauseContinueEvent>(CheckMinusBooster);
        this.ListenUntilDestroyed<GamePauseQuitEvent>(OnQuitGamePause);
        this.ListenUntilDestroyed<LevelGoalQuit>(OnQuitLevelGoal);
        this.ListenUntilDestroyed<BoostUnlimitChangeEvent>(OnUnlimitChange);
    }

    protected override void OnEnable()
    {
        isUsing = false;
        // A won level is over: its boosters can be picked again for the next one.
        isUsingBefore = InGame && !GamePlayManager.hasGameResult && GamePlayManager.boostData.Has(type);
        // What an unlimited booster had switched on must not outlast it.
        if (!InGame) BoostManager.OnUseOrUnUse(type, false, false);
        Init();
    }

    public void Init()
    {
        ShowQuantity();
        isUnlock = BoostManager.IsUnLock(type);
        unlimitRoot.Active = false;
        ShowPicked(isUsingBefore);
        CheckUnlimit();
        ShowLock();
    }

    void ShowLock() => (unlockRoot.Active, lockRoot.Active) = (isUnlock, !isUnlock);

    void ShowPicked(bool picked)
    {
        (imgUse.Active, imgNormal.Active) = (picked, !picked);
        (onUseRoot.Active, quantityRoot.Active) = (picked && !hasUnlimit, !picked && !hasUnlimit);
        skeleton.Play(picked ? useAnimName : idleAnimName, loop: true);
    }

    void UpdateQuantity(BoostChangeEvent e) => ShowQuantity();
    void ShowQuantity() => txtQuantity.ShowOwned(Owned);

    /// <param name="checkNumberBoost">Who owns none is offered some.</param>
    public void OnClickBtnUse(bool checkNumberBoost)
    {
        if (autoUsed || (InGame && isUsingBefore)) return;
        if (checkNumberBoost && !isUsing && Owned <= 0 && parent is not { OnTheHouse: true })
        {
            PopupManager.Instance.OpenPopup<BuyBoostController>(UIConstants.UIBuyBoost, popup => popup.Init(type),
                hideCallBack: PickIfBought);
            return;
        }
        Pick(!isUsing);
        AudioManager.Instance.PlayButtonAudio();
    }

    void PickIfBought()
    {
        if (Alive && Owned > 0) OnClickBtnUse(checkNumberBoost: true);
    }

    void Pick(bool use)
    {
        isUsing = use;
        BoostManager.OnUseOrUnUse(type, use, hasUnlimit);
        ShowPicked(use);
        parent?.HideHand(type);
    }

    public void OnClickBtnLock()
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Close_Popup);
        parent?.CreateHintText(this);
    }

    /// <summary>The level goes on, or begins anew: what was picked works from now on. Each pick is paid for once.</summary>
    void CheckMinusBooster(GamePauseContinueEvent e)
    {
        if (!isUsing || !InGame) return;
        isUsing = false;
        if (!hasUnlimit) BoostManager.SpendPicked(type, parent?.ReportDetail);
        if (type == BoostType.SuperStaff) StaffController.Hurry(true);
        BoostManager.OnUseOrUnUse(type, true, hasUnlimit);
        UiCanvasGameplay.Instance?.UpdateBoosterUi();
    }

    void OnQuitGamePause(GamePauseQuitEvent e) => PutBack();
    void OnQuitLevelGoal(LevelGoalQuit e) => PutBack();

    void PutBack()
    {
        if (isUsing && !autoUsed) Pick(false);
    }
}
