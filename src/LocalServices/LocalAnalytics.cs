using Lobbyhop.Host;
using Lobbyhop.Host.Device;
using Newtonsoft.Json;

namespace Lobbyhop.LocalServices;

/// <summary>Writes a line for each report to a file in the data folder. A full file replaces the one before it.</summary>
public sealed class LocalAnalytics(string folder, int maxFileBytes = 512 * 1024) : IAnalytics, IDisposable
{
    public const string FileName = "analytics.log", PreviousFileName = "analytics.previous.log";
    const string AttributedKey = "attribution_reported", PushUserKey = "push_device_id", PushTokenKey = "push_device_token";

    StreamWriter? writer;

    static Stage Stage => Stage.Current;

    public void Track(string name, IReadOnlyDictionary<string, object> parameters) => Write("event", name, parameters);
    public void SetProperty(string name, string value) => Write("property", name, value);
    public void SetCrashUser(string userId) => Write("crash", "user", userId);
    public void TrackAttribution(string token, IReadOnlyDictionary<string, object> parameters) => Write("attribution", token, parameters);
    public void SetPushTag(string name, string value) => Write("tag", name, value);

    /// <summary>No campaign brings players here, so every installation is reported once as organic.</summary>
    public void StartAttribution(string appToken, Action<Attribution?> changed)
    {
        if (Stage.Preferences.Device.Has(AttributedKey)) return;
        Stage.Preferences.Device.SetInt(AttributedKey, 1);
        Stage.Mailbox.Post(() => changed(new(TrackerName: "Organic", Network: "Organic")));
    }

    /// <summary>The device gets an id and a token, which it keeps. There are no campaigns, so no message ever comes.</summary>
    public void RegisterForPush(PushRegistration registration)
    {
        var subscription = new PushSubscription(DeviceValue(PushUserKey), DeviceValue(PushTokenKey), IsSubscribed: true);
        Stage.Mailbox.Post(() => registration.SubscriptionChanged(subscription));
    }

    /// <summary>A random text that is made at its first use.</summary>
    static string DeviceValue(string key)
    {
        var device = Stage.Preferences.Device;
        if (!device.Has(key)) device.SetString(key, Guid.NewGuid().ToString());
        return device.GetString(key);
    }

    void Write(string kind, string name, object value)
    {
        string file = Path.Combine(folder, FileName);
        if (writer?.BaseStream.Position >= maxFileBytes)
        {
            Dispose();
            File.Move(file, Path.Combine(folder, PreviousFileName), overwrite: true);
        }
        if (writer == null)
        {
            Directory.CreateDirectory(folder);
            // A buffer would keep what a full disk has refused, and fail again with it when the game ends.
            writer = new(new FileStream(file, FileMode.Append, FileAccess.Write, FileShare.Read, bufferSize: 0)) { AutoFlush = true };
        }
        writer.WriteLine($"{Stage.Clock.DeviceNow:yyyy-MM-dd HH:mm:ss} {kind,-11} {name} {JsonConvert.SerializeObject(value)}");
    }

    public void Dispose()
    {
        var open = writer;
        writer = null;
        open?.Dispose();
    }
}
