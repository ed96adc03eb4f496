#:project ../src/Host/Host.csproj
#:property PublishAot=false
#:property RootNamespace=KillSaves

// Kills a program that writes preferences, 200 times, and looks each time whether the file is whole and up to date:
//   dotnet run -c Release tools/kill-saves.cs

using System.Diagnostics;
using Lobbyhop.Host.Storage;

const int Files = 8, KillsEach = 25, Keys = 20;

if (args is ["write", var path]) return Write(path);

var folder = Directory.CreateTempSubdirectory("lobbyhop-kills-").FullName;
var watch = Stopwatch.StartNew();
var faults = Enumerable.Range(0, Files).AsParallel().WithDegreeOfParallelism(Files)
    .SelectMany(file => Enumerable.Range(0, KillsEach).Select(_ => Kill(Path.Combine(folder, $"{file}.json"))))
    .OfType<string>().ToArray();
Directory.Delete(folder, recursive: true);

foreach (string fault in faults) Console.WriteLine(fault);
Console.WriteLine($"{Files * KillsEach} times killed in {watch.Elapsed.TotalSeconds:f0} s, {faults.Length} times something was lost");
return faults.Length == 0 ? 0 : 1;

// Goes on writing where the last one was killed. Every key gets the same number, so a mixture of two states shows.
static int Write(string path)
{
    var preferences = new Preferences(path);
    string ballast = new('x', 100_000);
    for (int round = preferences.Game.GetInt("key0") + 1; ; round++)
    {
        for (int key = 0; key < Keys; key++) (key % 2 == 0 ? preferences.Game : preferences.Device).SetInt($"key{key}", round);
        preferences.Game.SetString("ballast", ballast + round);
        preferences.Save();
        Console.WriteLine(round);
    }
}

static string? Kill(string path)
{
    using var writer = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["write", path]) { RedirectStandardOutput = true })!;
    int saved = int.Parse(writer.StandardOutput.ReadLine()!);
    Thread.Sleep(TimeSpan.FromMilliseconds(Random.Shared.NextDouble() * 50));
    writer.Kill();
    while (int.TryParse(writer.StandardOutput.ReadLine(), out int round)) saved = round;
    writer.WaitForExit();

    var found = new Preferences(path);
    var values = Enumerable.Range(0, Keys).Select(key => (key % 2 == 0 ? found.Game : found.Device).GetInt($"key{key}")).Distinct().ToArray();
    return values is [var only] && (only == saved || only == saved + 1) ? null
        : $"{path}: {saved} was saved, found {string.Join(", ", values)}";
}
