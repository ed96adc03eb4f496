namespace Lobbyhop.Host.Storage;

/// <summary>Files of the content cannot be used. The message names each of them, with the line and the fault.</summary>
public class ContentException(IReadOnlyList<ContentProblem> problems) : Exception(string.Join('\n', problems))
{
    public ContentException(string file, int line, string fault) : this([new(file, line, fault)]) { }

    public IReadOnlyList<ContentProblem> Problems => problems;

    /// <summary>Calls the reader of a file and names the file in what it throws.</summary>
    public static T Name<T>(string file, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception e) when (e is not ContentException)
        {
            throw new ContentException([ContentProblem.In(file, e)]);
        }
    }
}
