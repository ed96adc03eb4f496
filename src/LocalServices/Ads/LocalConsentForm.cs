/*
 * Asks the player for consent and for tracking, and keeps both answers in the device preferences.
 * Both questions use Ask, which shows one text of a shared layout and passes on which button was
 * clicked. Consent is stored as two strings of '0' and '1', tracking as a number under its own
 * key.
 */
using Lobbyhop.Host;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.LocalServices;

/// <summary>A form with two answers: consent to every purpose, or to none. It also asks for the permission to track.</summary>
public sealed class LocalConsentForm : IConsentForm
{
    const int Purposes = 10;
    const string TrackingKey = "tracking_status";

    static PreferenceValues Answers => Stage.Current.Preferences.Device;

    /// <summary>
    /// A refusal counts as an answer too, since it stores ten zeros.
    /// </summary>
    public bool CanRequestAds => Answers.GetString(TcfKeys.PurposeConsents) != "";
    public TrackingStatus Tracking => (TrackingStatus)Answers.GetInt(TrackingKey);

    public void Reset() => Store("", "");

    public void Update(Action<ServiceError?> updated) => Stage.Current.Mailbox.Post(() => updated(null));

    public void ShowIfRequired(Action<ServiceError?> dismissed) => Ask("txtConsent", allowed =>
    {
        char answer = allowed ? '1' : '0';
        // Consent gives ten ones for the purposes; the vendor string carries the answer in its
        // last digit, at position TcfKeys.AdVendor counted from 1. Were that 5, it would be
        // "00001".
        Store(new(answer, Purposes), answer.ToString().PadLeft(TcfKeys.AdVendor, '0'));
        Stage.Current.Mailbox.Post(() => dismissed(null));
    });

    public void RequestTracking()
    {
        // An earlier answer stands, and Reset does not clear it.
        if (Tracking != TrackingStatus.NotDetermined) return;
        Ask("txtTracking", static allowed =>
            Answers.SetInt(TrackingKey, (int)(allowed ? TrackingStatus.Authorized : TrackingStatus.Denied)));
    }

    /// <param name="question">The name of its text in the layout.</param>
    static void Ask(string question, Action<bool> answered)
    {
        var stage = Stage.Current;
        var form = stage.Layouts.Make("Lasting/ConsentForm", stage.Lasting);
        form.Find(question)!.Active = true;
        stage.Interlude = form;
        OnClick("btnConsent", allowed: true);
        OnClick("btnNoConsent", allowed: false);

        void OnClick(string button, bool allowed) => form.Find(button)!.Get<Button>()!.AddListener(() =>
        {
            form.Destroy();
            answered(allowed);
        });
    }

    static void Store(string purposes, string vendors)
    {
        Answers.SetString(TcfKeys.PurposeConsents, purposes);
        Answers.SetString(TcfKeys.VendorConsents, vendors);
    }
}
