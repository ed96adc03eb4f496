namespace GamePlay;

// Guests come one by one, each with orders drawn from the level's templates.
public sealed partial class GamePlayManager
{
    public void SpawnCustomer()
    {
        if (TutorialController.pauseCreatCus) return;
        StopSpawning();
        if (GamePlayConfig.Instance!.HasSpecialCus())
            tweenSpawnSpecialCus = Node.Every(APIManager.GetTimeInitSpecialCus(), InitCusSpecial);
        InitCus();
    }

    void StopSpawning()
    {
        tweenSpawnCus?.Kill();
        tweenSpawnSpecialCus?.Kill();
        tweenSpawnCus = tweenSpawnSpecialCus = null;
    }

    /// <summary>One guest comes now, and the next one is scheduled.</summary>
    public void InitCus()
    {
        int come = dataCount.num_cus, all = currentLevelData.num_cus;
        if (come >= all || hasGameResult)
        {
            tweenSpawnCus = null;
            if (hasGameResult || !IsEndless || come != all || currentLevel >= APIManager.GetMaxLevelEndless()) return;
            NextStageEndless();
        }
        CustomerManager.Instance!.CreateCus(new());
        tweenSpawnCus?.Kill();
        tweenSpawnCus = Node.After(APIManager.GetTimeInitCus(), InitCus);
    }

    void InitCusSpecial()
    {
        var hotel = GamePlayConfig.Instance!;
        if (hasGameResult || countCusSpecial >= hotel.GetMaxCusSpecial())
        {
            tweenSpawnSpecialCus?.Kill();
            tweenSpawnSpecialCus = null;
            return;
        }
        CustomerManager.Instance!.CreateCus(new(isSpecial: true, isCountCusChange: hotel.CountsSpecialCus,
            isRemoveFoodFromDB: hotel.CountsSpecialCus));
    }

    void NextStageEndless()
    {
        currentLevel++;
        countCusGoOut = dataCount.num_cus = 0;
        Load(GamePlayDataManager.Instance.GetLevelDataEndless(currentLevel));
        EventManager.Fire(new ChangeStageEndlessEvent());
    }

    public void HandleCusChange()
    {
        dataCount.num_cus++;
        onCusChange.Fire();
    }

    /// <summary>The names of one guest's steps. The template stays until the guest has really been made.</summary>
    public List<string> GenerateFoodOrder(out bool cusJustSleep, CusCreatInfor infor, out int indexOrderRemove)
    {
        if (currentLevelData.orders.Count == 0) RestoreLevel();
        var templates = infor.isSpecial ? currentLevelData.special_orders : currentLevelData.orders;
        indexOrderRemove = infor is { isSpecial: true, isRemoveFoodFromDB: false } ? 0 : Stage.Random.Next(templates.Count);
        return NamesOf(indexOrderRemove < templates.Count ? templates[indexOrderRemove] : [], shuffled: false, out cusJustSleep);
    }

    /// <summary>A tutorial's guest: the choices of a step come in random order, and only for the first one.</summary>
    public List<string> GenerateFoodOrderTut(out bool cusJustSleep, int indexFood)
    {
        var template = currentLevelData.tut_orders[indexFood];
        var names = NamesOf(template, shuffled: true, out cusJustSleep);
        template.FindAll(static counts => counts.Count > 1).ForEach(static counts => counts.Clear());
        return names;
    }

    /// <summary>A single number stands for a step's first choice, several ones say how often each is ordered.</summary>
    List<string> NamesOf(List<List<int>> template, bool shuffled, out bool justSleeps)
    {
        justSleeps = true;
        var names = new List<string>();
        foreach (var (counts, step) in template.Zip(GamePlayConfig.Instance!.stepDefine))
        {
            var wished = counts.Count == 1
                ? [step.subOrder[0]]
                : counts.SelectMany((count, choice) => Enumerable.Repeat(step.subOrder[choice], count)).ToArray();
            if (shuffled) Stage.Random.Shuffle(wished);
            if (counts.Count > 1 && wished.Length > 0 && step.canSleep) justSleeps = false;
            names.AddRange(wished);
        }
        return names;
    }

    public void RemoveOrderIndex(int index) => currentLevelData.orders.RemoveAt(index);
    public void RemoveSprcialOrderIndex(int index) => currentLevelData.special_orders.RemoveAt(index);

    /// <summary>That many more guests will come.</summary>
    public void AddCusBySecondChance(int numCus)
    {
        dataCount.num_cus -= numCus;
        countCusGoOut -= numCus;
    }
}
