namespace Decorate;

/// <summary>One look of an item, and how the player gets it: the first one for cards, further ones for gems or videos.</summary>
/// <param name="Number">1 to 3.</param>
public sealed record ItemVariant(ItemInfor Item, int Number)
{
    static int GemsForVideo => TableManager.Instance.tableGlobal.gemReduceWatchAdsDeco;

    DecorateModel Model => DecorateManager.Saved.GetModel(Item.item_id);

    public bool IsForSale => Model.unlock == 1 && Model.buy_item[Number - 1] != 1 && Item.price > 0;

    public int VideosWatched => Model.watch_ads[Number - 1];

    /// <summary>0 if videos do not lower the price.</summary>
    public int VideosNeeded => GemsForVideo > 0 ? (Item.price + GemsForVideo - 1) / GemsForVideo : 0;

    public int Gems => Math.Max(0, Item.price - VideosWatched * GemsForVideo);

    /// <summary>Makes it the item's look. Decorating the item for the first time takes its cards.</summary>
    public void Save()
    {
        var saved = DecorateManager.Saved;
        var model = Model;
        bool first = model.unlock == 0;
        model.unlock = 1;
        model.idx_use = Number;
        model.buy_item[Number - 1] = 1;
        saved.SaveModel(model);
        if (first) PayCards();
        if (DecorateDataManager.Instance.CheckItemIsLastInStage(saved.StageDeco)) saved.StageDeco++;
        if (first) EventManager.Fire(new DecorateSaveItemFirstTime(Item.item_id));
        else EventManager.Fire(new DecorateSaveItem(Item.item_id));
    }

    void PayCards()
    {
        // The tutorial opens the chooser without looking at the cards.
        CurrencyManager.SubCardDeco(Math.Min(Item.card_require, CurrencyManager.GetCardDeco()), Reason("DECO"));
        DecorateManager.Saved.Score += Item.card_require;
        ChapterManager.CountDecorateBuyItem(Item.item_id);
    }

    /// <summary>Pays and saves. False when there are not enough gems.</summary>
    public bool Buy()
    {
        if (CurrencyManager.GetGem() < Gems) return false;
        CurrencyManager.CostGem(Gems, Reason("ChangeSkinDeco"));
        Save();
        return true;
    }

    /// <summary>The last video that is needed saves it.</summary>
    public void CountVideo()
    {
        var model = Model;
        model.watch_ads[Number - 1]++;
        DecorateManager.Saved.SaveModel(model);
        if (VideosWatched >= VideosNeeded) Save();
    }

    Dictionary<string, object> Reason(string changeType) => new() { ["change_type"] = changeType, ["item_id"] = $"{Item.item_id}" };
}
