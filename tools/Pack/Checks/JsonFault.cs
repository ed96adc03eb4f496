using Newtonsoft.Json;

namespace Lobbyhop.Pack.Checks;

static class JsonFault
{
    /// <summary>What a reader of JSON complains about, at its line of the file.</summary>
    public static ContentProblem In(string file, JsonException e)
    {
        int line = e is JsonReaderException r ? r.LineNumber : e is JsonSerializationException s ? s.LineNumber : 1;
        return new(file, Math.Max(line, 1), e.Message);
    }
}
