namespace Lobbyhop.Host;

/// <summary>The services and folders of a stage. The defaults are headless.</summary>
public sealed record StageOptions
{
    /// <summary>Where the player's data lies; null: nothing is written to disk.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Packs and folders with content, the first that has a file wins. If left out: the packs beside the program.</summary>
    public IReadOnlyList<string> Content { get; init; } = Storage.Content.OfProgram;

    /// <summary>The device's date and time; null: a date of its own that moves with the frames.</summary>
    public Func<DateTime>? DeviceTime { get; init; }
    public int? Seed { get; init; }
    public Device.IDevice Device { get; init; } = new Device.HeadlessDevice();
    public Device.IAnalytics Analytics { get; init; } = new Device.HeadlessAnalytics();
    public Device.INotifications Notifications { get; init; } = new Device.HeadlessNotifications();
    public Sound.ISpeaker Speaker { get; init; } = new Sound.SilentSpeaker();
    public Device.IAds Ads { get; init; } = new Device.HeadlessAds();
    public Device.IConsentForm ConsentForm { get; init; } = new Device.HeadlessConsentForm();
    public Device.ISocialLogin SocialLogin { get; init; } = new Device.HeadlessSocialLogin();
    public Device.IStore Store { get; init; } = new Device.HeadlessStore();
    public Device.ISupportDesk SupportDesk { get; init; } = new Device.HeadlessSupportDesk();
}
