namespace EventTulip;

/// <summary>The levels of the current stage in a row.</summary>
public sealed class LevelPath : Component
{
    public Node levelItem = null!;

    /// <param name="fill">Gets each cell with its index in the stage.</param>
    public void Show(Action<LevelItem, int, StageData> fill)
    {
        var stage = APIManager.GetCurrentStageData();
        for (int index = 0; index <= stage.level_to - stage.level_from; index++)
        {
            var cell = levelItem.Copy();
            cell.Active = true;
            fill(cell.Get<LevelItem>()!, index, stage);
        }
    }
}
