namespace Lobbyhop.Host.Storage;

/// <summary>
/// The player's values: one file in two parts, written by another thread soon after a change and swapped in whole.
/// Everything changed within one frame reaches the disk together or not at all.
/// </summary>
public sealed class Preferences
{
    const double WriteAfter = .5;

    readonly PreferenceFile? file;
    Task<bool> writing = Task.FromResult(true);
    double waited;
    bool changed;

    public Preferences(string? path)
    {
        Game = new PreferenceValues(() => changed = true);
        Device = new PreferenceValues(() => changed = true);
        if (path == null) return;
        file = new PreferenceFile(path);
        file.Read(Game, Device);
    }

    /// <summary>What belongs to the player; a wipe clears it.</summary>
    public PreferenceValues Game { get; }

    /// <summary>What belongs to this machine; nothing clears it.</summary>
    public PreferenceValues Device { get; }

    /// <summary>The disk has refused a write in this run. Writing is tried again and again all the same.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Writes by the next frame instead of a little later.</summary>
    public void SaveSoon() => waited = WriteAfter;

    /// <summary>Returns when everything is on disk, or the disk has refused it.</summary>
    public void Save()
    {
        Finish();
        if (!changed || file == null) return;
        Begin(file);
        Finish();
    }

    /// <summary>The last save of this run. What the disk refuses now may be possible in a moment.</summary>
    internal void Close()
    {
        Save();
        for (int retries = 0; retries < 10 && changed && file != null; retries++)
        {
            Thread.Sleep(100);
            Save();
        }
    }

    internal void Step(double realSeconds)
    {
        if (writing.IsCompleted) Finish();
        if (!changed || file == null) return;
        waited += realSeconds;
        if (waited >= WriteAfter && writing.IsCompleted) Begin(file);
    }

    void Begin(PreferenceFile file)
    {
        changed = false;
        waited = 0;
        var game = Game.Copy();
        var device = Device.Copy();
        writing = Task.Run(() => file.Write(game, device));
    }

    /// <summary>Waits for the write that is under way, if any. Until then the file must not be read: it is being moved.</summary>
    internal void Finish()
    {
        if (!writing.GetAwaiter().GetResult())
        {
            changed = true;
            HasFailed = true;
        }
        writing = Task.FromResult(true);
    }
}
