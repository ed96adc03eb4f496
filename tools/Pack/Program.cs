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
        var (contentFolder, packsFolder) = (Path.GetFullPath(arguments[0]), Path.GetFullPath(arguments[1]));
        using var workshop = new Workshop(contentFolder, Path.Combine(packsFolder, "../../../obj/kept"));

        var problems = All<ICheck>().AsParallel().SelectMany(check => Run(check, workshop)).Distinct().OrderBy(p => p.File)
            .ThenBy(p => p.Line).ToList();
        foreach (var problem in problems) Console.WriteLine(problem with { File = Path.Combine(contentFolder, problem.File) });
        if (problems.Exists(p => !p.IsWarning)) return 1;

        new Packer(contentFolder, packsFolder, All<IPackStep>()).Run(workshop);
        return 0;
    }

    /// <summary>One check may stumble over what another one reports with its line.</summary>
    static List<ContentProblem> Run(ICheck check, Workshop workshop)
    {
        try { return check.Run(workshop).ToList(); }
        catch (Exception e) { return [new(check.GetType().Name, 0, e.Message)]; }
    }

    /// <summary>One of each class of this program that is a <typeparamref name="T"/>.</summary>
    internal static List<T> All<T>() =>
        typeof(Program).Assembly.GetTypes().Where(t => t is { IsClass: true, IsAbstract: false } && t.IsAssignableTo(typeof(T)))
            .Select(t => (T)Activator.CreateInstance(t)!).ToList();
}
