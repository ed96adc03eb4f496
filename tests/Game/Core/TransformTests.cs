/*
 * Checks the helpers that move, size and turn nodes, snap lists, shuffle and set pictures. The
 * constructor builds one parent and one node with numbers that differ in each space, so a helper
 * that mixes up anchored, local and world coordinates gives a wrong result. The parent's scale of
 * 2 matters most for the world helpers, which have to divide by it.
 */
using System.Numerics;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public sealed class TransformTests : IDisposable
{
    readonly Stage stage = new(new StageOptions { Content = [GameContent.Folder] });
    readonly Node parent, node;

    public TransformTests()
    {
        parent = new Node("parent", stage.Lasting) { At = new(100, 200), Size = new(40, 60), Scale = new(2) };
        node = new Node("node", parent) { At = new(1, 2), Size = new(10, 20) };
        // Anchored to the corner, At counts from half the parent's size: 20 + 1 and 30 + 2 give
        // 21, 32. In the world that is 100 + 2 * 21 and 200 + 2 * 32.
        node.Anchor(Vector2.One);
    }

    public void Dispose() => stage.Dispose();

    // The node starts at 21, 32 in its parent and at 142, 264 in the world.
    public static TheoryData<string, Action<Node>, float, float> Moves => new()
    {
        { "anchored x", n => n.SetAnchorPosX(5), 25, 32 },
        { "anchored y", n => n.SetAnchorPosY(5), 21, 35 },
        { "local x", n => n.SetLocalX(5), 5, 32 },
        { "local y", n => n.SetLocalY(5), 21, 5 },
        { "world x", n => n.SetX(110), 5, 32 },
        { "world y", n => n.SetY(210), 21, 5 },
        { "world", n => n.SetPosition2D(new(110, 220)), 5, 10 },
        { "by x", n => n.MoveLocalX(5), 26, 32 },
        { "by y", n => n.MoveLocalY(5), 21, 37 },
    };

    /// <summary>
    /// Setting 5 gives 25 as an anchored x but 5 as a local one. World x 110 becomes (110 - 100) /
    /// 2 = 5. The other coordinate has to stay as it was.
    /// </summary>
    [Theory]
    [MemberData(nameof(Moves))]
    public void One_coordinate_moves_in_its_own_space(string space, Action<Node> move, float x, float y)
    {
        move(node);
        // The name is compared with itself only so that a failure says which move it was.
        Assert.Equal((space, new Vector2(x, y)), (space, node.Position));
    }

    [Fact]
    public void Size_and_scale_change_on_one_axis()
    {
        node.SetSizeWidth(7);
        node.SetLocalScaleY(3);
        Assert.Equal((new Vector2(7, 20), new Vector2(1, 3)), (node.Size, node.Scale));
    }

    [Theory]
    [InlineData(10, 0, 0, 0, -90)]
    [InlineData(0, 10, 0, 0, 0)]
    [InlineData(0, 10, 15, 0, 15)]
    [InlineData(0, 10, 0, 30, -30)]
    public void A_node_turns_its_top_to_the_target(float right, float up, float angle, float parentTurn, float rotation)
    {
        // The parent is turned first, because the target is placed from the node's world position
        // after that turn. Rotation is local: with the parent at 30, a target straight above needs
        // -30. The angle is added on top.
        parent.Rotation = parentTurn;
        node.LookAt2D(new Node("target", stage.Lasting) { WorldPosition = node.WorldPosition + new Vector2(right, up) }, angle);
        Assert.Equal(rotation, node.Rotation, .01f);
    }

    [Theory]
    [InlineData(2, 250, 250)]
    [InlineData(0, 50, 100)]
    public void A_list_snaps_a_row_to_its_middle_as_far_as_its_ends_allow(int row, float snapped, float settled)
    {
        var view = new Node("view", stage.Lasting) { Size = new(100, 200) };
        var content = new Node("content", view) { Size = new(100, 500) };
        var scroll = view.Add<ScrollView>();
        // Row 2 lies at -250, so the content moves to 250 and Settle leaves it there. Row 0 would
        // need 50, and Settle moves that to 100, half the view's height. The row's 30 to the side
        // is ignored.
        var target = new Node("row", content) { Position = new(30, -50 - 100 * row) };

        content.Position = scroll.SnapTo(target);
        Assert.Equal(new(0, snapped), content.Position);
        scroll.Settle();
        Assert.Equal(new(0, settled), content.Position);
    }

    [Fact]
    public void Random_offsets_cover_their_range_and_a_seed_repeats_a_shuffle()
    {
        var drawn = new List<float>();
        200.Times(() => drawn.Add(100f.DeltaPercent(.1f)));
        Assert.Equal(200, drawn.Count);
        // The range is 90 to 110, so each of these end strips is a twentieth of it, and 200 even
        // draws are almost sure to reach both.
        Assert.InRange(drawn.Min(), 90, 91);
        Assert.InRange(drawn.Max(), 109, 110);

        // Shuffle works in place, so copies keep drawn as the order to compare with. The sorted
        // comparison shows that no value was lost or doubled.
        List<float> first = [.. drawn], second = [.. drawn];
        first.Shuffle(7);
        second.Shuffle(7);
        Assert.Equal(first, second);
        Assert.NotEqual(drawn, first);
        Assert.Equal(drawn.Order(), first.Order());
    }

    [Fact]
    public void An_image_keeps_its_picture_when_the_atlas_lacks_the_new_one()
    {
        var image = node.Add<Image>();
        Utility.GetSpriteCommon(image, "gem");
        // There is no picture for hero 999, so the gem set before must stay instead of being
        // cleared.
        Utility.GetSpriteCommon(image, Utility.GetAvatarHero(999));
        Assert.Same(stage.Pictures.Find("gem"), image.Sprite);
    }
}
