using System.Diagnostics;
using SkiaSharp;

var watch = Stopwatch.StartNew();
void Step(string name)
{
    Console.WriteLine($"{name,-28} {watch.Elapsed.TotalMilliseconds,8:0} ms");
    watch.Restart();
}

Console.WriteLine("Start");
using var stage = new Stage(new StageOptions { Seed = 1 });
Step("  stage and content");
stage.Pictures.Find("coin1");
Step("  first picture");
var scene = new BusyScene(stage);
Step("  objects of the busy scene");
stage.TakePicture().Dispose();
Step("  its first frame");

Console.WriteLine("Layouts");
LayoutTimes.Print(stage);

Console.WriteLine("Frames at 1280 x 720");
using var surface = SKSurface.Create(new SKImageInfo(1280, 720));
var processor = new FrameTimes(stage, () => surface.Canvas, () => { });
processor.Compare("  processor", scene.Move);
using (var window = HiddenWindow.Open())
{
    if (window == null) Console.WriteLine("  no OpenGL here");
    else new FrameTimes(stage, window.Begin, window.Show).Compare("  OpenGL", scene.Move);
}
Console.WriteLine($"  garbage: {processor.Garbage(() => { }):0} bytes a frame while the pictures stand, {processor.Garbage(scene.Move):0} while they move");

Console.WriteLine("A level");
LevelTimes.Print();

Console.WriteLine("Processor time of a frame");
SceneTimes.PrintLevel();
SceneTimes.PrintMap();
