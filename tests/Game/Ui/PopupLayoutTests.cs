/*
 * Loads the program's real content and fails if a popup named in UIConstants.All lacks a layout.
 */
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

public sealed class PopupLayoutTests
{
    [Fact]
    public void Every_popup_has_its_layout()
    {
        using var stage = new Stage(new StageOptions { Content = Content.OfProgram });
        Assert.All(UIConstants.All, name => Assert.True(stage.Layouts.Has(UIConstants.LayoutOf(name))));
    }
}
