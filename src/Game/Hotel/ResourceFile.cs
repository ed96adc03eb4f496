using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>Ties a thing of the hotel to its upgrades: whether it is there yet, and which pictures it wears.</summary>
public sealed class ResourceFile : Component
{
    /// <summary>Where staff stand to use it.</summary>
    public int positionId = -1;

    /// <summary>Pictures come from the hotel's own things, else from those that upgrades bring.</summary>
    public bool loadFromAtlas = true;
    [Names("upgrade")]
    public string upgradeByConfigName = "";

    /// <summary>Its pictures; by itself, its own one. Each is named after its object, with the upgrade level behind.</summary>
    public List<Image> listImgItem = [];

    /// <summary>What moves, for things that are a jointed figure.</summary>
    public Person? skeAnimation;

    Vector2? startScale;

    /// <summary>The level that it comes with has been reached.</summary>
    public bool isUnlock { get; private set; }

    protected override void OnEnable()
    {
        // What has no upgrades is left as it is: something else may decide whether it is there.
        if (upgradeByConfigName.Length == 0) return;
        startScale ??= Node.Scale;
        if (listImgItem.Count == 0 && Get<Image>() is { } own) listImgItem.Add(own);
        int unlockAt = UpgradeManager.GetLevelUnlock(upgradeByConfigName);
        isUnlock = unlockAt != -1 && HotelLevel.HasReached(unlockAt);
        bool shown = unlockAt == -1 || isUnlock;
        Node.Scale = shown ? startScale.Value : Vector2.Zero;
        foreach (var image in listImgItem)
            image.Picture = ResourceManager.Instance.Picture(APIManager.GetNameResourceByUpgrade(image.Node.Name, upgradeByConfigName),
                loadFromAtlas);
    }
}
