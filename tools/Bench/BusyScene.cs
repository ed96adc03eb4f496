/// <summary>A screen as busy as the game gets: 300 moving pictures, 12 running people and 40 texts.</summary>
sealed class BusyScene
{
    const int Pictures = 300, People = 12, Texts = 40;
    static readonly string[] icons =
        ["coin1", "gem", "heart", "key", "gift_closed", "star_full", "candy", "trophy", "mail", "chest", "wheel", "smile"];
    static readonly string[] looks = ["guest_lady", "guest_surfer", "guest_granny", "guest_hiker", "waiter_1", "receptionist_1"];

    readonly Stage stage;
    /// <summary>
    /// Holds the pictures only; Move leaves texts and people where they were put.
    /// </summary>
    readonly List<Node> movers = [];
    readonly Node canvas;
    float time;

    public BusyScene(Stage stage)
    {
        this.stage = stage;
        canvas = new Node("canvas",
            stage.Lasting)
        { Layer = Layer.Screen, Scale = new(View.CanvasScale), Size = new(View.Width, View.Height) };
        for (int i = 0; i < Pictures; i++) AddPicture(i);
        for (int i = 0; i < Texts; i++) AddText(i);
        for (int i = 0; i < People; i++) AddPerson(i);
    }

    void AddPicture(int i)
    {
        // Five sizes in turn, from 40 to 72.
        var node = new Node("picture", canvas) { Size = new(40 + i % 5 * 8) };
        node.Add<Image>().Picture = icons[i % icons.Length];
        movers.Add(node);
    }

    void AddText(int i)
    {
        // Eight columns from -540 to 545 and five rows from -240 to 240.
        var label = new Node("text", canvas) { Size = new(150, 40), At = new(i % 8 * 155 - 540, i / 8 * 120 - 240) }.Add<Label>();
        (label.Text, label.Style) = ($"Level {i + 1}", i % 2 == 0 ? "counter" : "body");
    }

    void AddPerson(int i)
    {
        // Stands outside the canvas, in the smaller units of the world: x from -8.2 to 8.3, in
        // three rows.
        var person = new Node("person", stage.Lasting) { At = new(i * 1.5f - 8.2f, i % 3 * 2 - 3) }.Add<Person>();
        person.Look = looks[i % looks.Length];
        person.Play("Run");
    }

    public void Move()
    {
        // A fixed step instead of a clock, so that the same number of calls gives the same scene
        // on a slow machine.
        time += 1 / 60f;
        for (int i = 0; i < movers.Count; i++)
        {
            // Speeds run from .3 to .9 radians a second, and adding i spreads the starting points.
            // Radii grow from 100 to about 608 across, with 320 for the height.
            float angle = time * (.3f + i % 7 * .1f) + i;
            movers[i].At = new(MathF.Cos(angle) * (100 + i * 1.7f), MathF.Sin(angle * 1.3f) * 320);
        }
    }
}
