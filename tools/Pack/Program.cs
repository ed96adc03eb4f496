using System.Reflection;
using Lobbyhop.Pack.Boards;
using Lobbyhop.Pack.Sounds;

namespace Lobbyhop.Pack;

static class Program
{
    /// <summary>
    /// Called by the build with the folder of the content and that of the packs; by hand with "record", a clip and a file,
    /// or with "boards".
    /// </summary>
    static int Main(string[] arguments)
    {
        if (arguments is ["record", var clip, var file]) return RecordCommand.Run(Path.GetFullPath("content"), clip, file);
        if (arguments is ["boards"]) return BoardsCommand.Run(Path.GetFullPath("content"));

        // Nothing here calls the game, but layouts name its types.
        Assembly.Load("Lobbyhop.Game");
        // Before the checks, which run side by side.
        JsonUtils.BeStrict(new NumberConverter());
        var (contentFolder, packsFolder) = (Path.GetFullPath(arguments[0]), Path.GetFullPath(arguments[1]));
        using var workshop = new Workshop(contentFolder, Path.Combine(packsFolder, "../../../obj/kept"));

        var problems = All<ICheck>().AsParallel().SelectMany(check => Collect(check.GetType().Name, () => check.Run(workshop)))
            .Distinct().ToList();
        // A check may stumble over what another one reports with its file, and a text seem unused because its name is misspelt.
        if (problems.Exists(p => p is { Line: > 0, IsWarning: false })) problems.RemoveAll(p => p.Line == 0 || p.IsWarning);
        if (!problems.Exists(p => !p.IsWarning))
            problems.AddRange(new Packer(contentFolder, packsFolder, All<IPackStep>()).Run(workshop));
        foreach (var problem in problems.OrderBy(p => p.File).ThenBy(p => p.Line))
            Console.WriteLine(problem with { File = Path.Combine(contentFolder, problem.File) });
        return problems.Exists(p => !p.IsWarning) ? 1 : 0;
    }

    /// <summary>All that a check finds. What it did not expect ends it with an exception, which is then a fault of the file.</summary>
    internal static List<ContentProblem> Collect(string file, Func<IEnumerable<ContentProblem>> check)
    {
        var found = new List<ContentProblem>();
        try
        {
            foreach (var problem in check()) found.Add(problem);
        }
        catch (ContentException e) { found.AddRange(e.Problems); }
        catch (Exception e) { found.Add(new(file, 0, e.ToString())); }
        return found;
    }

    /// <summary>One of each class of this program that is a <typeparamref name="T"/>.</summary>
    internal static List<T> All<T>() =>
        typeof(Program).Assembly.GetTypes().Where(t => t is { IsClass: true, IsAbstract: false } && t.IsAssignableTo(typeof(T)))
            .Select(t => (T)Activator.CreateInstance(t)!).ToList();
}
