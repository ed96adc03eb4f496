/*
 * Chooses a measurement by the first word of the command line. Without a word it starts itself
 * once for each of four parts, one after another, and gathers their exit codes. A part that runs
 * to its end exits with 0 even if a bound was missed, since that is only printed.
 */
using System.Diagnostics;

const string Help = """
    Measures the game against its bounds. Times are processor time of the game's thread. Without a word: all but the start.

      engine                 the busy scene against the bare drawing; layouts; a level without a window
      screens [TOUR ...]     each screen's frame, and each popup's first opening, against the plain map's frame
      garbage                what a frame of a full level allocates
      memory                 the resident memory of one game that visits every screen
      start PROGRAM OLDER    the start to the first screen of two builds of src/Desktop
    """;

switch (args)
{
    case []:
        // A process for each, so that none finds code compiled or memory taken by another.
        bool measured = true;
        // The &= does not short-circuit, so the later parts still run after one has failed.
        foreach (string part in (string[])["engine", "screens", "garbage", "memory"]) measured &= Measure(part);
        return measured ? 0 : 1;
    case ["engine"]:
        Engine();
        break;
    // The words after "screens" become the tours; with none the array is empty, which stands for
    // all tours.
    case ["screens", .. var tours]:
        Console.WriteLine("Screens, as multiples of the plain map's frame and in milliseconds without the pixels");
        using (var display = new Display()) new ScreenTimes(display).Print(tours);
        break;
    case ["garbage"]:
        Console.WriteLine("Garbage in a full level");
        for (int hotel = 1; hotel <= 4; hotel++) LevelGarbage.Print(hotel);
        break;
    case ["memory"]:
        Console.WriteLine("Resident memory");
        using (var display = new Display()) ResidentMemory.Print(display);
        break;
    case ["start", var program, var older]:
        Console.WriteLine("The start to the first screen");
        StartTimes.Print(program, older);
        break;
    default:
        Console.Error.WriteLine(Help);
        return 1;
}
return 0;

static bool Measure(string part)
{
    string program = Environment.ProcessPath!;
    bool isHost = Path.GetFileNameWithoutExtension(program) == "dotnet";
    // Run through the dotnet host, the process path names the host, so the assembly has to be its
    // first argument.
    using var process = Process.Start(program, isHost ? [typeof(Display).Assembly.Location, part] : [part]);
    process.WaitForExit();
    return process.ExitCode == 0;
}

static void Engine()
{
    // The block disposes this stage before the level below creates its own.
    using (var stage = new Stage(new StageOptions { Seed = 1 }))
    {
        Console.WriteLine("Layouts");
        LayoutTimes.Print(stage);
        Console.WriteLine("The busy scene against the bare drawing");
        var scene = new BusyScene(stage);
        // Each comparison gets its own display, disposed before the next one opens, while the
        // stage and the scene go on.
        using (var display = new Display()) new FrameTimes(stage, display).Compare(scene.Move);
        using (var display = new Display(onProcessor: true)) new FrameTimes(stage, display).Compare(scene.Move);
    }
    Console.WriteLine("A level without a window");
    LevelTimes.Print();
}
