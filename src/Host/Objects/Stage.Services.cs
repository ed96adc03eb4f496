using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Layouts;
using Lobbyhop.Host.Network;
using Lobbyhop.Host.Sound;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Host;

public sealed partial class Stage
{
    readonly List<Task> awaited = [];

    public Preferences Preferences { get; private set; } = null!;
    public Content Content { get; private set; } = null!;
    public Pictures Pictures { get; private set; } = null!;
    internal TextStyles TextStyles { get; private set; } = null!;
    public Wardrobe Wardrobe { get; private set; } = null!;
    internal EffectTable EffectTable { get; private set; } = null!;
    public LayoutLoader Layouts { get; private set; } = null!;
    public Speakers Sound { get; private set; } = null!;
    public Http Http { get; private set; } = null!;
    public Keyboard Keyboard { get; } = new();

    /// <summary>Where other threads leave work for the game's thread.</summary>
    public Mailbox Mailbox { get; } = new();
    public IDevice Device => Options.Device;

    /// <summary>The game is waiting for background work. A headless driver waits too before it steps the clock.</summary>
    public bool IsPreparing => Scenes.IsPreparing || Http.IsBusy || awaited.Exists(static t => !t.IsCompleted);

    /// <summary>Marks work on another thread as something that the game waits for.</summary>
    public T Expect<T>(T work) where T : Task
    {
        awaited.RemoveAll(static t => t.IsCompleted);
        awaited.Add(work);
        return work;
    }

    void OpenServices()
    {
        if (Options.DataFolder != null) Zip.Resume(Options.DataFolder);
        Preferences = new Preferences(Options.DataFolder == null ? null : Path.Combine(Options.DataFolder, "preferences.json"));
        Content = new Content(Options.Content);
        Pictures = new Pictures(Content, Preferences.Device);
        TextStyles = new TextStyles(Content);
        Wardrobe = new Wardrobe(Content, Pictures);
        EffectTable = new EffectTable(Content);
        Layouts = new LayoutLoader(Content);
        Sound = new Speakers(Options.Speaker, Content);
        Http = new Http(Mailbox);
    }

    void CloseServices()
    {
        Preferences.Close();
        Http.Dispose();
        BackgroundTasks.Finish();
        Sound.Dispose();
        // An archive that is being unpacked must not meet the next stage in the same folder. WhenAny ignores failures.
        Task.WhenAny(Task.WhenAll(awaited)).Wait();
        Pictures.Memory.Dispose();
        Wardrobe.Dispose();
        Content.Dispose();
    }
}
