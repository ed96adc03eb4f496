using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>A thing of the hotel on its map. It is there once the next level has it, and looks as it was upgraded.</summary>
public sealed class ResourceItemMap : Component
{
    public bool loadFromAtlas = true;
    public string upgradeByConfigName = "";

    /// <summary>Its picture is named after its object, with the upgrade level behind.</summary>
    public Image? imgItem;

    /// <summary>Shown only while the thing is locked.</summary>
    public bool invert;

    Vector2? startScale;

    protected override void OnEnable()
    {
        this.Listen<UpgradeUpdateUiEvent>(e => OnUpgrade(e.configName));
        // An upgrade without delivery time is never claimed, so only its purchase announces it.
        this.Listen<UpgradeItemEvent>(e => OnUpgrade(e.configName));
        // Taken once: a locked thing has scale 0 when the map is shown again.
        startScale ??= Node.Scale;
        CheckShowItem();
        LoadDataItem();
    }

    void CheckShowItem()
    {
        int nextLevel = DataManager.Get().GetHotelLevel(GamePlayManager.currentHotel) + 1;
        bool locked = nextLevel < UpgradeManager.GetLevelUnlock(upgradeByConfigName);
        Node.Scale = locked == invert ? startScale!.Value : Vector2.Zero;
    }

    void LoadDataItem()
    {
        if (imgItem == null) return;
        string name = APIManager.GetNameResourceByUpgrade(imgItem.Node.Name, upgradeByConfigName);
        imgItem.Picture = ResourceManager.Instance.Picture(name, loadFromAtlas);
    }

    void OnUpgrade(string configName)
    {
        if (configName == upgradeByConfigName) LoadDataItem();
    }
}
