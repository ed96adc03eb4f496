using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>Plays when it is shown, to introduce a new or better thing.</summary>
public sealed class UnlockAnimItem : Component
{
    /// <summary>The upgradable thing that it belongs to.</summary>
    [Names("upgrade")]
    public string configName = "";

    /// <summary>The thing has been there from the start: only better ones are news.</summary>
    public bool ignoreAnimLevel1;

    /// <summary>Decides whether the thing is news; the others of its name only play along.</summary>
    public bool isItemListener = true;

    /// <summary>Jumps for joy.</summary>
    public Node? thing;

    protected override void OnEnable() => thing?.Punch(.12f, .7f);
}
