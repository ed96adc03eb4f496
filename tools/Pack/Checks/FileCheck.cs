using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>Reads files one by one and looks at what they say.</summary>
public abstract class FileCheck : ICheck
{
    readonly List<ContentProblem> problems = [];
    string file = "";

    protected Workshop Workshop { get; private set; } = null!;

    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        Workshop = workshop;
        Check();
        return problems;
    }

    protected abstract void Check();

    /// <summary>Reads a JSON file, in which nothing may be misspelt.</summary>
    protected void Check<T>(string path, Action<T>? look = null)
    {
        file = path;
        Try(() =>
        {
            var content = Workshop.Read<T>(path);
            try { look?.Invoke(content); }
            catch (Exception e) when (e is not ContentException) { Report(path, 0, e.ToString()); }
        });
    }

    /// <summary>Reports what the action cannot read, and goes on.</summary>
    protected void Try(Action read)
    {
        try { read(); }
        catch (ContentException e) { problems.AddRange(e.Problems); }
    }

    /// <summary>Parts of the file that the server hands on to the game.</summary>
    /// <param name="places">Like "[*].record".</param>
    protected IEnumerable<(string Place, T Part)> Parts<T>(string places) =>
        JToken.Parse(Workshop.Content.ReadText(file)!).SelectTokens(places)
            .Select(part => (part.Path, ContentException.Name(file, () => part.ToObject<T>(Workshop.Strict)!)));

    /// <param name="place">Where in the file, as <see cref="Workshop.LineOf"/> takes it.</param>
    protected void Require(bool holds, string fault, string place = "")
    {
        if (!holds) Report(file, Workshop.LineOf(file, place), fault);
    }

    protected void Report(string path, int line, string fault) => problems.Add(new(path, line, fault));

    protected void RequireText(string term) => Require(Workshop.HasText(term), $"There is no text '{term}'.", term);

    protected void RequirePicture(string name)
    {
        if (Workshop.Stage.Pictures.WhyNot(name) is { } fault) Require(false, fault, name);
    }
}
