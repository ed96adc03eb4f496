using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventHalloween;

/// <summary>The tiles of a stage.</summary>
public sealed class RightPanelController : Component
{
    public Grid tileGrid = null!;
    public Node tilePrefab = null!;
    public Label txtNotice = null!;

    readonly List<TileItem> tileList = [];
    CandyStage stage;

    public void Init(CandyStage shown, HalloweenController board)
    {
        stage = shown;
        var order = stage.GetOrder();
        // Filled row by row, so that with an odd number of columns the two covers form a chequerboard.
        tileGrid.Columns = (order.Count - 1) / stage.Config.numRow + 1;
        while (tileList.Count < order.Count) tileList.Add(tilePrefab.Copy().Get<TileItem>()!);
        foreach (var (index, tile) in tileList.Index())
        {
            tile.Node.Active = index < order.Count;
            if (index < order.Count) tile.Init(board, stage, order[index], index);
        }
        ShowNotice();
    }

    public void ShowNotice()
    {
        if (APIManager.HasClaimedAllReward()) txtNotice.SetTextI18n("Halloween/txt_completed");
        else if (!stage.IsStageUnlocked) txtNotice.SetTextI18n("Halloween/txt_stage_locked");
        else if (stage.IsCleared) txtNotice.SetTextI18n("Halloween/txt_stage_cleared", "STAGE", FirstWithTiles().Config.stageId);
        else txtNotice.SetTextI18n("Halloween/txt_tap_tile_info", "CANDY", stage.Config.candyRequired);
    }

    /// <summary>It may be an earlier one: the pumpkins alone open the next stage.</summary>
    static CandyStage FirstWithTiles() => CandyStage.All.First(static stage => !stage.IsCleared);
}
