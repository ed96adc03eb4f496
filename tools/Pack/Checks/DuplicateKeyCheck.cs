using Newtonsoft.Json.Linq;

namespace Lobbyhop.Pack.Checks;

/// <summary>No key stands twice in a JSON object, where the later value would silently replace the earlier one.</summary>
public sealed class DuplicateKeyCheck : FileCheck
{
    static readonly JsonLoadSettings strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    protected override void Check()
    {
        foreach (string path in Workshop.Content.List("").Where(path => path.EndsWith(".json")))
            Try(() => ContentException.Name(path, () => JToken.Parse(Workshop.Content.ReadText(path)!, strict)));
    }
}
