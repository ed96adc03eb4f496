/*
 * Draws one PNG from the command line. The arguments become a Request, whose first word chooses
 * between the whole game and a Studio that draws a single thing straight from the content folder;
 * either way the path of the picture comes back and is printed with the time taken. Wrong
 * arguments print their message with the help, faults in layouts and checks only their message,
 * and both end with 1.
 */
using System.Diagnostics;
using System.Reflection;
using Lobbyhop.Bot;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Preview;

const string Help = """
    Draws anything of the game into a PNG file. It ends with 1 when an error was logged.

      game out.png --hotel 2 --won 25 --date 2026-10-31 --open UIUpgrade --tap btnA,btnB
                                                      the whole game with its server, as that player gets it;
                                                      also --coins, --gems, --seed, and --data FOLDER to keep the save

    These read straight from content/:
      layout Map/UISetting out.png [title=Shop ...]   a layout on the interface canvas, with parameters
      person waiter_1 Run out.png                     an animation frame by frame; Run+Hand_left_middle: with overlays
      effect heart out.png --at 0.4                   an effect on a guest after so many seconds
      scene Map out.png --at 3                        a scene after so many seconds

    Options: --at SECONDS (otherwise 0.5)  --language de  --size 2560x1440  --level 3 (with that level running)  --hotel 2
             --tap 330,430 (touches that place then, and lets as much time pass again)
    "dotnet run --no-build" is four times faster when only content has changed.
    """;

var watch = Stopwatch.StartNew();
// Listening starts before anything is drawn, so that Take can tell at the end whether an error was
// logged meanwhile.
LoggedErrors.Listen();
try
{
    var request = new Request(args);
    string file = request.Word(0) == "game" ? DrawGame(request) : DrawFromContent(request);
    Console.WriteLine($"{file} ({watch.ElapsedMilliseconds} ms)");
    // By now the picture is saved and its path printed, so an exit code of 1 can still come with a
    // picture to look at.
    return LoggedErrors.Take() is [] ? 0 : 1;
}
catch (Exception e) when (e is ArgumentException or FormatException)
{
    // Both a missing word and a number that int.Parse can't read, as in "--size 12ax720", end
    // here.
    Console.Error.WriteLine(e.Message + "\n\n" + Help);
}
catch (Exception e) when (e is Lobbyhop.Host.Layouts.LayoutException or CheckFailedException)
{
    Console.Error.WriteLine(e.Message);
}
return 1;

static string DrawGame(Request request)
{
    // Read first, so that a missing file name throws before a game is started.
    string file = Path.GetFullPath(request.Word(1));
    using var game = new WholeGame(request.Start);
    game.ClearMap();
    if (request.Open is { } popup) game.Open(popup);
    foreach (string name in request.Tap) game.Tap(name);
    game.Run(request.Seconds);
    game.Stage.SavePicture(file, request.Width, request.Height);
    return file;
}

static string DrawFromContent(Request request)
{
    // The path is compiled into the assembly, so the content is found from whatever folder the
    // tool is run.
    string content = typeof(Request).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(a => a.Key == "ContentRoot").Value!;
    // Sounds exist only as a pack, which the build makes.
    string sounds = Path.Combine(AppContext.BaseDirectory, "packs/sounds.pack");
    using var stage = new Stage(new StageOptions
    {
        Content = [content, sounds],
        Device = new HeadlessDevice { Language = request.Language },
    });
    TableManager.Instance.Init();
    var studio = new Studio(stage, request);
    return request.Word(0) switch
    {
        "layout" => studio.DrawLayout(),
        "person" => studio.DrawPerson(),
        "effect" => studio.DrawEffect(),
        "scene" => studio.DrawScene(),
        var other => throw new ArgumentException($"'{other}' is none of game, layout, person, effect, scene."),
    };
}
