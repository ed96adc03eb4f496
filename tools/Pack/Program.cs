using System.Reflection;
using Lobbyhop.Pack;
using Lobbyhop.Pack.Sounds;

// Nothing here calls the game, but layouts name its types.
Assembly.Load("Lobbyhop.Game");

if (args is ["record", var clip, var file]) return RecordCommand.Run(Path.GetFullPath("content"), clip, file);

var (contentFolder, packsFolder) = (Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
using var workshop = new Workshop(contentFolder, Path.Combine(packsFolder, "../../../obj/kept"));

var problems = All<ICheck>().AsParallel().SelectMany(check => check.Run(workshop)).Distinct().OrderBy(p => p.File).ThenBy(p => p.Line).ToList();
foreach (var problem in problems) Console.WriteLine(problem with { File = Path.Combine(contentFolder, problem.File) });
if (problems.Count > 0) return 1;

new Packer(contentFolder, packsFolder, All<IPackStep>()).Run(workshop);
return 0;

static List<T> All<T>() =>
    typeof(Packer).Assembly.GetTypes().Where(t => t is { IsClass: true, IsAbstract: false } && t.IsAssignableTo(typeof(T)))
        .Select(t => (T)Activator.CreateInstance(t)!).ToList();
