namespace Decorate;

/// <summary>The items and gifts of the decoration area, by stages that count from 1.</summary>
public sealed class DecorateDataManager : SingletonPersistent<DecorateDataManager>
{
    public const string ItemFile = "ItemDatas.json", RewardFile = "RewardDatas.json";

    public Dictionary<int, List<ItemInfor>> dicDecorateInfor { get; private set; } = [];
    public List<StageRewardItem> reward_stage_data { get; private set; } = [];

    public IEnumerable<ItemInfor> Items => dicDecorateInfor.Values.SelectMany(items => items);

    static DataDecorate Saved => DecorateManager.Saved;

    public static string PathOf(string file) => $"decoration/Decorate{DecorateManager.currentId}/{file}";

    /// <summary>Once, at the start. A downloaded package comes before the game's own files unless it cannot be read.</summary>
    public void LoadData()
    {
        DownloadedPacks.OpenDecoration(DecorateManager.currentId);
        if (!TryRead() && DownloadedPacks.CloseDecoration(DecorateManager.currentId)) TryRead();
    }

    bool TryRead()
    {
        try
        {
            Read(DataFiles.ReadText);
            return true;
        }
        catch (Exception e)
        {
            Log.Error(e, "The decoration files");
            return false;
        }
    }

    /// <summary>Takes both files or, when it throws, neither.</summary>
    public void Read(Func<string, string?> readText)
    {
        T Parse<T>(string file) =>
            JsonUtils.DeserializeObject<T>(readText(PathOf(file)) ?? "") ?? throw new InvalidDataException(file + " is empty");

        var items = Parse<Dictionary<int, List<ItemInfor>>>(ItemFile);
        reward_stage_data = Parse<List<StageRewardItem>>(RewardFile);
        dicDecorateInfor = items;
    }

    public ItemInfor? GetItemInfor(int itemId)
    {
        var found = Items.FirstOrDefault(item => item.item_id == itemId);
        if (found == null) Log.Error($"null item {itemId} list {JsonUtils.SerializeObject(Items)}");
        return found;
    }

    public bool IsUnlocked(int itemId) => Saved.GetModel(itemId).unlock == 1;
    public int GetNumItemUnlock() => Items.Count(item => IsUnlocked(item.item_id));

    /// <summary>What is left of the current stage, in the order of the file.</summary>
    public List<ItemInfor> GetListItemInforToDo() =>
        dicDecorateInfor.GetValueOrDefault(Saved.StageDeco)?.FindAll(item => !IsUnlocked(item.item_id)) ?? [];

    /// <summary>The next item to decorate; null when all are.</summary>
    public ItemInfor? GetItemFocusWhenStart() => GetListItemInforToDo().FirstOrDefault();

    /// <summary>Every item of the stage is decorated. False for a stage that does not exist.</summary>
    public bool CheckItemIsLastInStage(int stage) =>
        dicDecorateInfor.TryGetValue(stage, out var items) && items.TrueForAll(item => IsUnlocked(item.item_id));

    public int GetNumStage() => reward_stage_data.Count;

    /// <summary>A stage past the last one gives the last one's gifts.</summary>
    public StageRewardItem GetRewardDataByStage(int stage) => reward_stage_data[Math.Min(stage, GetNumStage()) - 1];

    /// <summary>Null for a stage that does not exist, such as the one before the first.</summary>
    public ItemGiftData? GetFinalGiftInStage(int stage) => reward_stage_data.Find(row => row.stage_id == stage)?.gift_item_data[^1];
}
