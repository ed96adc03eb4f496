/*
 * Edits the player's name and avatar and sends them to the server when they differ from the stored
 * ones. InitUserData loads the starting values and builds the avatar cells, and runs again when a
 * login or a choice of save changes the account's data. Confirming checks the name, keeps the new
 * profile locally, and only then sends it. The popup closes whatever the reply is.
 */
using Lobbyhop.Host.Interface;

/// <summary>Lets the player choose the name and the avatar that others see.</summary>
public sealed class UIUserProfile : UIPopup
{
    public TextField inputName = null!;
    public Button btnOke = null!, btnOkeDis = null!, btnLogin = null!;
    public ProfileAvatarItem prefabAvatar = null!;
    public Node parentAvt = null!;

    readonly List<ProfileAvatarItem> listAvtItem = [];
    int currentChecked, startChecked;
    string startName = "";
    bool forceChange;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    /// <summary>
    /// Spaces alone are refused even if there are enough of them: with a minimum of 3, three spaces
    /// fail and "Ann" passes.
    /// </summary>
    bool IsNameValid => !string.IsNullOrWhiteSpace(inputName.Text) && inputName.Text.Length >= Rules.minTextName;

    /// <summary>For what shows the player to others: true if a name has to be chosen first, and the popup has opened for that.</summary>
    public static bool OpenIfUnnamed(Action? onHide = null)
    {
        // When false is returned nothing opens and onHide is not used, so the caller goes on by
        // itself.
        if (!GameUtils.NeedChangeName()) return false;
        PopupManager.Instance.OpenPopup<UIUserProfile>(UIConstants.UIUserProfile,
            static popup => popup.ForceChangeName(), hideCallBack: onHide);
        return true;
    }

    protected override void InitEvents()
    {
        btnOke.AddListener(OnClickBtnOke);
        // The greyed button shares the handler, which then explains what is wrong with the name.
        btnOkeDis.AddListener(OnClickBtnOke);
        btnLogin.AddListener(APIServerManager.Instance.LoginSocial);
        inputName.Limit = Rules.maxTextName;
        inputName.Changed += _ => OnValidInputField();
        this.Listen<ServerLoginEvent>(OnLoginEvent);
        this.Listen<ServerChooseDataEvent>(OnChooseData);
        InitUserData();
    }

    /// <summary>Leaves confirming as the only way out.</summary>
    public void ForceChangeName()
    {
        forceChange = true;
        btnClose!.Node.Active = false;
    }

    public override void OnClickBtnOutSide()
    {
        if (!forceChange) base.OnClickBtnOutSide();
    }

    void InitUserData()
    {
        startName = DataLoginUtils.SyncFullName;
        startChecked = DataLoginUtils.AvatarId;
        // A player who still has to choose a name starts with an empty field, which is not valid,
        // so confirming needs some typing.
        inputName.Text = GameUtils.NeedChangeName() ? "" : startName;
        OnValidInputField();

        bool social = DataLoginUtils.SyncLoginType == 1;
        btnLogin.Node.Active = !social;
        // Id -1 is the social network's picture, which is offered only after a social login.
        MakeCells(first: social ? -1 : 0);
        bool draws = GameUtils.NeedChangeName() && !GameUtils.HasKeyRandomAvatar();
        // Needs the cells made above, since the draw picks among them. startChecked keeps the
        // stored avatar, so a drawn one that differs counts as a change and is sent on confirming.
        SetCurrentChecked(draws ? listAvtItem[Stage.Random.Next(listAvtItem.Count)].AvatarId : startChecked);
    }

    void MakeCells(int first)
    {
        // InitUserData can run several times, and the old cells would otherwise stay beside the
        // new ones.
        foreach (var old in listAvtItem) old.Node.Destroy();
        listAvtItem.Clear();
        // Stops one short of the number of rows: with 10 rows the ids are 0 to 8, or -1 to 8 with
        // the social picture.
        for (int id = first; id < TableManager.Instance.tableUserAvatar.data.Count - 1; id++)
        {
            var cell = prefabAvatar.Node.Copy(parentAvt).Get<ProfileAvatarItem>()!;
            cell.Node.Active = true;
            cell.InitData(id, SetCurrentChecked);
            listAvtItem.Add(cell);
        }
    }

    void SetCurrentChecked(int avatarId)
    {
        currentChecked = avatarId;
        foreach (var cell in listAvtItem) cell.ShowChecked(cell.AvatarId == avatarId);
    }

    void OnValidInputField()
    {
        inputName.Text = GameUtils.RemoveSpecialChars(inputName.Text);
        btnOke.Node.Active = IsNameValid;
        btnOkeDis.Node.Active = !IsNameValid;
    }

    void OnClickBtnOke()
    {
        if (!IsNameValid) ShowNameError();
        else if (inputName.Text != startName || currentChecked != startChecked) UserChangeByAPI();
        else
        {
            // Nothing differs from the start, so no request is needed: the choice is noted and the
            // popup closes.
            GameUtils.SetKeyChangeName();
            OnHideAnimation();
        }
    }

    static void ShowNameError() =>
        UIUtils.ShowMsgBox(new() { title = "title_profile_error", message = "content_profile_error", yesText = "btn_ok" });

    void UserChangeByAPI()
    {
        // A snapshot, so that what is kept, sent and confirmed is the same profile.
        var profile = new NameObject { name = inputName.Text, avatarIndex = currentChecked, avatarUrl = DataLoginUtils.SocialAvatarUrl };
        // The answer may come when another account is open, or never.
        GameUtils.KeepProfileUnsent(profile);
        UIUtils.SendWithIndicator(new APIUserChangeProfile(profile.name, profile.avatarIndex, profile.avatarUrl), reply =>
        {
            // After a refusal or failure the profile is not confirmed and stays kept as unsent,
            // although the popup closes.
            if (reply.IsSucessRequest()) GameUtils.ConfirmProfile(profile);
            Close();
        }, onFailed: Close);

        void Close()
        {
            if (Alive) OnHideAnimation();
        }
    }

    /// <summary>A social login is announced before its name and avatar are stored.</summary>
    void OnLoginEvent(ServerLoginEvent e)
    {
        // InvokeSafe puts the reload off until the new data is stored. If the player is to choose
        // between saves first, OnChooseData does it instead.
        if (e is { loginSocial: true, isRepeated: false, result.showChoicePopup: not 1 }) this.InvokeSafe(InitUserData, 0);
    }

    void OnChooseData(ServerChooseDataEvent e)
    {
        if (e.chooseLocal) InitUserData();
    }
}
