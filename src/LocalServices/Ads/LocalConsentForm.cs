using Lobbyhop.Host;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.LocalServices;

/// <summary>A form with two answers: consent to every purpose, or to none.</summary>
public sealed class LocalConsentForm : IConsentForm
{
    const int Purposes = 10;

    static PreferenceValues Answers => Stage.Current.Preferences.Device;

    public bool CanRequestAds => Answers.GetString(TcfKeys.PurposeConsents) != "";

    public void Reset() => Store("", "");

    public void Update(Action<ServiceError?> updated) => Stage.Current.Mailbox.Post(() => updated(null));

    public void ShowIfRequired(Action<ServiceError?> dismissed)
    {
        var stage = Stage.Current;
        var form = stage.Layouts.Make("Lasting/ConsentForm", stage.Lasting);
        stage.Interlude = form;
        OnClick("btnConsent", '1');
        OnClick("btnNoConsent", '0');

        void OnClick(string button, char answer) => form.Find(button)!.Get<Button>()!.AddListener(() =>
        {
            form.Destroy();
            Store(new(answer, Purposes), answer.ToString().PadLeft(TcfKeys.AdVendor, '0'));
            stage.Mailbox.Post(() => dismissed(null));
        });
    }

    static void Store(string purposes, string vendors)
    {
        Answers.SetString(TcfKeys.PurposeConsents, purposes);
        Answers.SetString(TcfKeys.VendorConsents, vendors);
    }
}
