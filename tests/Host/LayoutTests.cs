/*
 * Writes small layout files into a temporary folder, lets a LayoutLoader build nodes from them and
 * looks at the result. Loader does the writing and opens the Stage, Make builds the tree, and
 * LayoutProbe at the end is the component whose members receive the values. The probe has a member
 * for each kind of value under test, so its names and defaults are part of what the tests expect.
 * Dispose closes the stage before it deletes the folder that the stage reads from.
 */
using Lobbyhop.Host.Layouts;

namespace Lobbyhop.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("layouts").FullName;
    Stage? stage;

    public void Dispose()
    {
        stage?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Paths are relative to the layouts folder and have no extension. Call it once in a test, with
    /// all layouts together, because Dispose closes the stage that was made last.
    /// </summary>
    LayoutLoader Loader(params (string Path, string Xml)[] layouts)
    {
        foreach (var (path, xml) in layouts)
        {
            var file = Path.Combine(folder, "layouts", path + ".xml");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, xml);
        }
        stage = new Stage(new StageOptions { Content = [folder] });
        return stage.Layouts;
    }

    /// <summary>
    /// Warm begins work that may still be running when Dispose is called. Dispose has to wait for
    /// it, so the task must be complete right after.
    /// </summary>
    [Fact]
    public void A_game_closes_only_when_nobody_draws_for_it_any_more()
    {
        var game = new Stage(new StageOptions { Content = [GameContent.Folder] });
        var drawing = game.Layouts.Warm("Scenes/DownloadData");
        game.Dispose();
        Assert.True(drawing.IsCompleted);
    }

    /// <summary>
    /// Letter case does not matter for layouts, fields or enum values. Commas separate numbers and
    /// semicolons separate points. A child element fills an object, its items fill a list, and what
    /// an item leaves out keeps the default, as "any" does in the first one.
    /// </summary>
    [Fact]
    public void Fields_are_set_from_attributes_and_elements()
    {
        var node = Loader(("A", """
            <object size="640,400">
              <LayoutProbe Speed="2.5" mood="happy" place="1,-2" color="#ff0000" prices="1,2,3" path="1,2; 3,4">
                <shift from="8" name="early"/>
                <shifts><item from="1"/><item from="2" name="late"/></shifts>
              </LayoutProbe>
            </object>
            """)).Make("a");
        var probe = node.Get<LayoutProbe>()!;
        Assert.Equal((2.5f, ProbeMood.Happy, new Vector2(1, -2), new Color(1, 0, 0)), (probe.speed, probe.Mood, probe.place, probe.color));
        Assert.Equal([1, 2, 3], probe.prices);
        Assert.Equal([new(1, 2), new(3, 4)], probe.path);
        Assert.Equal((8, "early"), (probe.shift!.from, probe.shift.name));
        Assert.Equal([(1, "any"), (2, "late")], probe.shifts.Select(s => (s.from, s.name)));
    }

    [Fact]
    public void Names_are_bound_below_first_and_then_in_the_whole_file()
    {
        var node = Loader(("A", """
            <object>
              <object name="left"><LayoutProbe partner="right" steps="b,a"/><object name="root"/></object>
              <object name="right"><LayoutProbe steps="left/*"/></object>
              <object name="a"/><object name="b"/>
            </object>
            """)).Make("A");
        var left = node.Child("left")!.Get<LayoutProbe>()!;
        var right = node.Child("right")!.Get<LayoutProbe>()!;
        Assert.Same(node.Child("left/root"), left.root);
        Assert.Null(right.root);
        Assert.Same(right, left.partner);
        Assert.Equal(["b", "a"], left.steps.Select(s => s.Name));
        Assert.Equal(["root"], right.steps.Select(s => s.Name));
    }

    /// <summary>
    /// What the use element says wins over the panel's own name and place, and its children go
    /// where the slot is.
    /// </summary>
    [Fact]
    public void A_layout_is_used_with_parameters_and_a_slot()
    {
        var node = Loader(
            ("Popup", """
                <object name="popup"><LayoutProbe/>
                  <use name="root" layout="Panel" label="Shop" at="3,4"><object name="inside"/><LayoutProbe speed="7"/></use>
                </object>
                """),
            ("Panel", """<object name="panel" at="9,9"><LayoutProbe label="{label}: {count|0} of {0}{_label}{_kind}"/><object name="{extra|body}"><slot/></object></object>"""))
            .Make("Popup");
        var panel = node.Get<LayoutProbe>()!.root!;
        Assert.Equal(("root", new Vector2(3, 4)), (panel.Name, panel.At));
        // {label} becomes "Shop" and {count|0} its default 0, while {0} is no parameter and stays.
        // {_label} gives "_Shop" with its underscore, and {_kind} vanishes because no kind was
        // passed.
        Assert.Equal("Shop: 0 of {0}_Shop", panel.Get<LayoutProbe>()!.label);
        Assert.Equal(7, panel.GetAll<LayoutProbe>().Last().speed);
        Assert.NotNull(panel.Child("body/inside"));
    }

    /// <summary>
    /// The row is changed before it is copied, and the copies must show what the file says, not 99
    /// and a third price. Copying a copy must work as well, which makes three rows.
    /// </summary>
    [Fact]
    public void A_copy_has_authored_values_its_own_lists_and_the_same_neighbours()
    {
        var node = Loader(("A", """
            <object><object name="sign"/><object name="row"><LayoutProbe speed="3" prices="1,2" steps="sign,cell"/><object name="cell"/></object></object>
            """)).Make("A");
        var row = node.Child("row")!;
        row.Get<LayoutProbe>()!.speed = 99;
        row.Get<LayoutProbe>()!.prices.Add(3);
        var copy = row.Copy().Copy();
        var probe = copy.Get<LayoutProbe>()!;
        Assert.Equal(3, node.Children.Count(c => c.Name == "row"));
        Assert.Equal(3, probe.speed);
        Assert.Equal([1, 2], probe.prices);
        // The sign lies outside the row, so the copy points to the same one. The cell lies inside,
        // so the copy points to its own.
        Assert.Equal([node.Child("sign")!, copy.Child("cell")!], probe.steps);
    }

    /// <summary>
    /// The tag attribute creates a LayoutProbe where there is none. Where the object has one
    /// already, it sets the label on that and adds no second.
    /// </summary>
    [Fact]
    public void An_attribute_can_stand_for_a_component()
    {
        var node = Loader(("A",
            "<object><object name='a' tag='x'/><object name='b' tag='y'><LayoutProbe speed='2'/></object></object>")).Make("A");
        Assert.Equal("x", node.Child("a")!.Get<LayoutProbe>()!.label);
        var both = Assert.Single(node.Child("b")!.GetAll<LayoutProbe>());
        Assert.Equal((2, "y"), (both.speed, both.label));
    }

    [Theory]
    [InlineData("<object>\n<Nonsense/></object>", 2, "There is no component 'Nonsense'")]
    [InlineData("<object>\n<LayoutProbe sped='1'/></object>", 2, "LayoutProbe has no 'sped'")]
    [InlineData("<object>\n<LayoutProbe speed='fast'/></object>", 2, "speed: 'fast' is no")]
    [InlineData("<object>\n<LayoutProbe partner='nobody'/></object>", 2, "partner: there is no 'nobody' with a LayoutProbe.")]
    [InlineData("<object><LayoutProbe/>\n<object name='root'/><object name='root'/></object>", 1,
        "root: there are 2 things named 'root', in lines 2, 2.")]
    [InlineData("<object>\n<use layout='Missing'/></object>", 2, "There is no layout 'Missing'.")]
    [InlineData("<object>\n<use layout='A'/></object>", 2, "The layout 'A' uses itself.")]
    [InlineData("<object>\n<object sise='1'/></object>", 2, "An object has no 'sise'.")]
    [InlineData("<object>\n</objekt>", 2, "")]
    public void Faults_are_reported_with_file_and_line(string xml, int line, string text)
    {
        var loader = Loader(("A", xml));
        var problem = Assert.Throws<LayoutException>(() => loader.Make("A")).Problems[0];
        Assert.Equal(("layouts/A.xml", line), (problem.File, problem.Line));
        Assert.StartsWith(text, problem.Text);
    }

    /// <summary>
    /// The parent reaches from -50 to 50 and y points up. Margins go left, top, right, bottom: 10
    /// and 30 leave a width of 60 around x = -10, while 20 and 40 leave a height of 40 around y =
    /// 10. In the second row the top edge at 50 and the offset of -8 give 42.
    /// </summary>
    [Theory]
    [InlineData("fill='parent' margin='10,20,30,40'", "-10,10 60,40")]
    [InlineData("fill='width' margin='5' size='0,16' anchor='top' at='0,-8'", "0,42 90,16")]
    [InlineData("anchor='bottom left' pivot='0,0' at='1,2' size='8'", "-50,-50 8,8")]
    public void Places_follow_the_parent(string place, string expected)
    {
        var node = Loader(("A", $"<object size='100'><object name='a' {place}/></object>")).Make("A").Child("a")!;
        // Moving the node back by its offset must bring it from -49,-48 to the corner itself, so a
        // later change of At has to reach Position.
        if (place.Contains("pivot")) node.At -= new Vector2(1, 2);
        Assert.Equal(expected, FormattableString.Invariant($"{node.Position.X},{node.Position.Y} {node.Size.X},{node.Size.Y}"));
    }
}

public enum ProbeMood { Calm, Happy }

/// <summary>
/// This is no component, so it can only be filled by elements inside one.
/// </summary>
public sealed class ProbeShift { public int from; public string name = "any"; }

/// <summary>
/// The shorthand lets an object carry tag="x" in place of a whole LayoutProbe element with a label.
/// </summary>
[Shorthand("tag", nameof(label))]
public sealed class LayoutProbe : Component
{
    public float speed;
    /// <summary>
    /// A property among fields, so that the loader is tested with both.
    /// </summary>
    public ProbeMood Mood { get; set; }
    public Vector2 place;
    public Color color;
    public string label = "";
    public List<int> prices = [];
    public Vector2[] path = [];
    public ProbeShift? shift;
    public List<ProbeShift> shifts = [];
    public Node? root;
    public LayoutProbe? partner;
    public List<Node> steps = [];
}
