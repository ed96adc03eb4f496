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

    void InitCus()
    {
        int come = dataCount.num_cus, all = currentLevelData.num_cus;
        if (come >= all || hasGameResult)
        {
            tweenSpawnCus = null;
            if (hasGameResult || !IsEndless || come != all || currentLevel >= APIManager.GetMaxLevelEndless()) return;
            NextStageEndless();
        }
        CustomerManager.Instance!.CreateCus(new());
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
        CustomerManager.Instance!.CreateCus(new(isSpecial: true, isCountCusChange: hotel.CountsSpecialCus, isRemoveFoodFromDB: hotel.CountsSpecialCus));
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
        cusJustSleep = true;
        indexOrderRemove = infor is { isSpecial: true, isRemoveFoodFromDB: false } ? 0 : Stage.Random.Next(templates.Count);
        if (indexOrderRemove >= templates.Count) return [];

        var names = new List<string>();
        var template = templates[indexOrderRemove];
        for (int i = 0; i < template.Count; i++)
        {
            var (counts, step) = (template[i], GamePlayConfig.Instance!.stepDefine[i]);
            if (counts.Count == 1) names.Add(step.subOrder[0]);
            if (counts.Count < 2) continue;
            for (int choice = 0; choice < counts.Count; choice++)
                names.AddRange(Enumerable.Repeat(step.subOrder[choice], counts[choice]));
            if (step.canSleep && counts.Exists(static c => c > 0)) cusJustSleep = false;
        }
        return names;
    }

    /// <summary>A tutorial's guest: the choices of a step come in random order.</summary>
    public List<string> GenerateFoodOrderTut(out bool cusJustSleep, int indexFood)
    {
        cusJustSleep = true;
        var names = new List<string>();
        var template = currentLevelData.tut_orders[indexFood];
        for (int i = 0; i < template.Count; i++)
        {
            var (counts, step) = (template[i], GamePlayConfig.Instance!.stepDefine[i]);
            if (counts.Count == 1) names.Add(step.subOrder[0]);
            if (counts.Count < 2) continue;
            var wished = counts.SelectMany((count, choice) => Enumerable.Repeat(step.subOrder[choice], count)).ToArray();
            if (wished.Length > 0 && step.canSleep) cusJustSleep = false;
            Stage.Random.Shuffle(wished);
            names.AddRange(wished);
            for (int choice = 0; choice < counts.Count; choice++) counts[choice] = 0;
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
