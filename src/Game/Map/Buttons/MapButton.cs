using Lobbyhop.Host.Interface;

/// <summary>The way from the map to one feature. While the feature is still locked, a tap tells when it opens.</summary>
public abstract class MapButton : Component, IMapButton
{
    public Node? redDot;

    protected static TableGlobal Rules => TableManager.Instance.tableGlobal;

    /// <summary>The popup that a tap opens.</summary>
    protected abstract string Popup { get; }

    /// <summary>Null for a feature that is open from the start.</summary>
    protected virtual UnlockData? Rule => null;

    protected virtual bool IsShown => Rule == null || GameUtils.IsFeatureActiveBtn(Rule);

    /// <summary>Whether the red dot is on.</summary>
    protected virtual bool HasNotice => false;

    protected bool IsUnlocked => Rule == null || GameUtils.IsFeatureUnlocked(Rule);

    protected override void OnCreate()
    {
        Get<Button>()!.AddListener(() => Click());
        Refresh();
    }

    public virtual void Refresh()
    {
        Node.Active = IsShown;
        redDot?.Active = Node.Active && IsUnlocked && HasNotice;
    }

    /// <param name="onHide">Runs when the feature's popup has closed.</param>
    public void Click(Action? onHide = null)
    {
        if (IsUnlocked) Open(onHide);
        else UIMap.Instance?.ShowUnlockHint(Node, Rule!);
    }

    protected virtual void Open(Action? onHide) => PopupManager.Instance.OpenPopup(Popup, hideCallBack: onHide);
}
