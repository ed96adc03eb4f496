/// <summary>The booster tab: a cell for each booster, and one hint that they share.</summary>
public sealed class BoostController : ShopList
{
    const float HintStep = .15f;

    /// <summary>The template of the cells.</summary>
    public BoostItem boostItem = null!;

    /// <summary>From a cell to its hint, in world units.</summary>
    public float deltaPosItemX = .4f, deltaPosItemY = 1.8f;

    HintText? hintText;
    BoostData? currentBoostData;

    public void Init()
    {
        if (cells.Count == 0)
            foreach (var row in TableManager.Instance.tableBooster.datas) AddCell(boostItem).Init(row, this);
        ShowAll();
    }

    /// <summary>Explains the booster; a second tap for the same one takes the hint away.</summary>
    public void CreateHintText(BoostData data, Vector2 cellPosition)
    {
        bool wasOpen = data == currentBoostData && hintText is { IsActive: true };
        HideHintText();
        if (wasOpen) return;
        currentBoostData = data;
        hintText = HintText.Create(Node, cellPosition + new Vector2(deltaPosItemX, deltaPosItemY), data.des);
        hintText.AutoHide();
        var hint = hintText.Node;
        hint.Sequence().Append(hint.ScaleTo(1.1f, HintStep)).Append(hint.ScaleTo(1, HintStep));
    }

    public void HideHintText()
    {
        hintText?.Release();
        hintText = null;
    }
}
