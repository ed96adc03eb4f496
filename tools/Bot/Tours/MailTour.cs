/*
 * Takes one saved game through the mailbox, starting with no gems, so each balance builds on the
 * steps before it: 10 gems from the welcome mail, 77 after the confirmed force set, 0 after the
 * silent one and 15 after the gift code. Send puts mails on the game's server, and the server's
 * Troubles table spoils the reply for a path until its entry is set to null. Several results show
 * only after a restart, so the order of the steps in Play must be kept.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Bot;

/// <summary>Every kind of mail, and every answer to a gift code.</summary>
sealed class MailTour : Tour
{
    const string TenGems = """[{"type":1,"number":10},{"type":2,"number":0}]""";

    /// <summary>
    /// This and HasDot search the stage at each use, so no reference is held across a restart.
    /// Letter needs an open mail.
    /// </summary>
    EmailDetailController Letter => Stage.Find<EmailDetailController>()!;
    bool HasDot => Stage.Find<EmailButton>()!.redDot!.Active;

    protected override void Play()
    {
        Begin(new() { Won = 2, Gems = 0 });
        ClaimWelcome();
        ReadLaterMails();
        LetGiftExpire();
        ConfirmForceSet();
        RunHiddenMails();
        RedeemCodes();
        EmptyMailbox();
    }

    void Send(MailType type, string gift = "", string extension = "", TimeSpan? lifetime = null)
    {
        var mail = new Mail(type, "Your game, repaired", "Sorry for the trouble!", "Support");
        Game.Server.SendMail(DataLoginUtils.SyncUserId, mail with { Gift = gift, Extension = extension, Lifetime = lifetime });
    }

    /// <summary>
    /// The index counts from 0 in the order in which the stage yields the mail rows.
    /// </summary>
    void Select(int index) => Game.Tap(Stage.FindAll<EmailItem>().ElementAt(index).root.Get<Button>()!);

    void ClaimWelcome()
    {
        Check(HasDot);
        Tap("btnEmail");
        Game.Run(1);
        Picture("welcome");
        Tap("UIEmail/btnClaim");
        Expect(10, CurrencyManager.GetGem());
        Game.TakeRewards();
        Tap("UIEmail/btnClose");
        Check(!HasDot);
        // Opening the mail again must show the claimed mark in place of the button, so the gift
        // can't be taken twice.
        Tap("btnEmail");
        Check(Letter.btnClaimed.Active && !Letter.btnClaim.IsActive);
    }

    void ReadLaterMails()
    {
        // After seven and a half days there are at least four mails in the list; the one at index
        // 0 is shown without being selected.
        Game.Restart(after: TimeSpan.FromDays(7.5));
        Game.ClearMap();
        Tap("btnEmail");
        Game.Run(1);
        Picture("gift");
        Select(1);
        Picture("important");
        Select(3);
        Picture("normal");
        // The link mail is opened last, so the dot that remains depends on its action button alone
        // and goes out once that is tapped.
        Select(2);
        Picture("link");
        Check(HasDot);
        Tap("btnAction");
        // Single throws unless exactly one address was opened.
        Expect($"{Game.Server.Address}/pages/fans", ((HeadlessDevice)Stage.Device).Opened.Single());
        Check(!HasDot);
        Tap("UIEmail/btnClose");
    }

    void LetGiftExpire()
    {
        // The mail must be opened within its 8 seconds, while the gift can still be claimed. It is
        // left to run out unclaimed, so the balance stays at 10 gems.
        Send(MailType.Gift, TenGems, lifetime: TimeSpan.FromSeconds(8));
        Tap("btnEmail");
        Check(Letter.expiredObject.IsActive && Game.CanTap("UIEmail/btnClaim"));
        // The gift has two entries, but the one with number 0 gets no cell.
        Expect(1, Game.Named("rewards/cell").Count());
        Game.WaitUntil(() => Letter.btnExpired.Active && !Letter.btnClaim.IsActive, 10);
        Picture("expired");
        Tap("UIEmail/btnClose");
    }

    void ConfirmForceSet()
    {
        Send(MailType.ForceSet,
            """{"reward":[{"type":1,"number":77},{"type":2,"number":0}],"res":[{"id":1,"level":1,"coin":500,"unlock_state":-1}]}""");
        Tap("btnEmail");
        Game.Run(1);
        Picture("force_set");
        Tap("btnConfirm");
        Picture("confirm");
        // Declining must change nothing, so the 10 gems are still there before the mail is
        // confirmed for good.
        Tap("btnNo");
        Expect(10, CurrencyManager.GetGem());
        Tap("btnConfirm", "btnYes");
        Game.ClearMap();
        // The mail sets the balance and does not add to it: 10 gems become 77, not 87. Level 1 in
        // the mail makes 2 the next level.
        Expect((77, 500, 2), (CurrencyManager.GetGem(), CurrencyManager.GetCoin(1), UIMap.Instance!.nextLevelId));
    }

    void RunHiddenMails()
    {
        // These four mails are sent first and take effect with the restart, without the player
        // opening them. The gems drop from 77 to 0 while the 500 coins stay, and no dot may give
        // the mails away.
        Send(MailType.Normal, extension: """{"hide":1,"action":2,"list_hotel_ids":[2]}""");
        Send(MailType.Normal, extension: """{"hide":1,"action":3}""");
        Send(MailType.Normal, extension: """{"hide":1,"action":4,"set_total_money_spent":12.5}""");
        Send(MailType.SilentForceSet, """{"reward":[{"type":1,"number":0},{"type":0,"number":-1}]}""");
        Game.Restart();
        Game.WaitUntil(() => BundleGamePlayManager.IsDownloaded(2));
        Game.ClearMap();
        var currency = DataManager.Get().currency;
        Expect((0, 500), (CurrencyManager.GetGem(), CurrencyManager.GetCoin(1)));
        Expect((1, 0, 12.5f), (currency.DisableInterAds, currency.TotalBuyIAP, currency.TotalMoneySpent));
        Check(!HasDot);

        // A command runs only once.
        currency.TotalMoneySpent = 20;
        // The 20 differs from the 12.5 in the mail, so a command that ran again would overwrite it
        // and fail the check.
        Game.Restart();
        Game.ClearMap();
        Expect(20f, DataManager.Get().currency.TotalMoneySpent);
    }

    void RedeemCodes()
    {
        Tap("btnSetting", "btnGiftCode");
        // Without its hyphen this code has 7 letters, one fewer than QUORTENY, and the claim
        // button must stay off.
        Game.Type("inputCode", "quor-ten");
        Check(!Game.CanTap("popupClaim/btnClaim"));
        Refused("NOSUCHCODE", "Setting/gift_not_available");
        Refused("GRANDOPENING", "Setting/gift_limited");
        Game.Server.Troubles["/api/giftcode"] = new() { Body = """{"status":"x"}"""u8.ToArray() };
        Refused("QUORTENY", "Setting/gift_error");
        // The server counts this claim, but its reply is lost.
        Game.Server.Troubles["/api/giftcode"] = new() { CutAfter = 1 };
        Refused("QUORTENY", "unexpected_error_content");
        Game.Server.Troubles["/api/giftcode"] = null;

        // The same code as QUORTENY, in lower case with separators, and sent with the Enter key.
        // The claim whose reply was lost still pays now, from 0 to 15 gems; after that the code is
        // refused as claimed.
        Game.Type("inputCode", "quor-te_ny");
        Picture("gift_code");
        Stage.Keyboard.Pressed(Key.Enter, default);
        Game.TakeRewards();
        Expect((15, 1), (CurrencyManager.GetGem(), DataManager.Get().common.GetInt("claim_like_fanpage")));
        Tap("btnGiftCode");
        Refused("QUORTENY", "Setting/gift_claimed");
        Tap("popupClaim/btnClose", "UISetting/btnClose");

        // The game repeats the unanswered claim by itself, which must not pay again.
        Game.Restart();
        Game.ClearMap();
        Expect(15, CurrencyManager.GetGem());
    }

    /// <summary>
    /// Compares the message with the translated text of the term, so it works in any language, then
    /// closes the box so that the next code can be typed.
    /// </summary>
    void Refused(string code, string term)
    {
        Game.Type("inputCode", code);
        Tap("popupClaim/btnClaim");
        Expect(I18nExtension.GetTextI18n(term), Game.WaitFor<MsgBoxController>().txtMessage.Text);
        Tap("btnYes");
    }

    void EmptyMailbox()
    {
        Game.Server.Troubles["/api/email"] = new() { Body = """{"status":"0","data":[]}"""u8.ToArray() };
        Tap("btnEmail");
        Check(Game.WaitFor<EmailController>().noEmail.Active);
        Picture("empty");
        // With an empty mailbox the button still opens the list until the restart, after which it
        // can't be tapped.
        Game.Restart();
        Game.ClearMap();
        Check(!Game.CanTap("btnEmail"));
    }
}
