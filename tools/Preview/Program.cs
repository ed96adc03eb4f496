using System.Diagnostics;
using System.Reflection;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Preview;

const string Help = """
    Draws anything of the game into a PNG file, straight from content/.

      layout Map/UISetting out.png [title=Shop ...]   a layout on the interface canvas, with parameters
      person waiter_1 Run out.png                     an animation frame by frame; Run+Hand_left_middle: with overlays
      effect heart out.png --at 0.4                   an effect on a guest after so many seconds
      scene Map out.png --at 3                        a scene after so many seconds

    Options: --at SECONDS (otherwise 0.5)  --language de  --size 2560x1440  --level 3 (with that level running)  --hotel 2
             --tap 330,430 (touches that place then, and lets as much time pass again)
    "dotnet run --no-build" is four times faster when only content has changed.
    """;

var watch = Stopwatch.StartNew();
var content = typeof(Request).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(a => a.Key == "ContentRoot").Value!;
try
{
    var request = new Request(args);
    using var stage = new Stage(new StageOptions { Content = [content, .. Sounds()], Device = new HeadlessDevice { Language = request.Language } });
    TableManager.Instance.Init();
    var studio = new Studio(stage, request);
    string file = request.Word(0) switch
    {
        "layout" => studio.DrawLayout(),
        "person" => studio.DrawPerson(),
        "effect" => studio.DrawEffect(),
        "scene" => studio.DrawScene(),
        var other => throw new ArgumentException($"'{other}' is none of layout, person, effect, scene."),
    };
    Console.WriteLine($"{file} ({watch.ElapsedMilliseconds} ms)");
    return 0;
}
catch (Exception e) when (e is ArgumentException or FormatException)
{
    Console.Error.WriteLine(e.Message + "\n\n" + Help);
}
catch (Lobbyhop.Host.Layouts.LayoutException e)
{
    Console.Error.WriteLine(e.Message);
}
return 1;

// They are made by the build, so the game misses them where there was none.
string[] Sounds() => Directory.GetFiles(Path.Combine(content, "../tools/Pack"), "sounds.pack", SearchOption.AllDirectories).Take(1).ToArray();
