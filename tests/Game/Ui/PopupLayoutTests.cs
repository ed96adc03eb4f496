using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

public sealed class PopupLayoutTests
{
    /// <summary>Popups with a name and no layout yet: asked for, they open nothing. Names leave this list, none joins it.</summary>
    static readonly string[] toCome =
    [
        // Others
        "UIRewardHotel UIReward UIFreeReward UIDailyTask UILoadingScene UILoadingNew",
    ];

    [Fact]
    public void Every_popup_has_its_layout_or_is_known_to_come()
    {
        using var stage = new Stage(new StageOptions { Content = Content.OfProgram });
        var missing = UIConstants.All.Where(name => !stage.Layouts.Has(UIConstants.LayoutOf(name))).Select(name => name[(name.LastIndexOf('/') + 1)..]);
        Assert.Equal(toCome.SelectMany(names => names.Split(' ')).Order(), missing.Order());
    }
}
