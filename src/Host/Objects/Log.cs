namespace Lobbyhop.Host;

/// <summary>The developers' log. Players never see it.</summary>
public static class Log
{
    /// <summary>Where lines go; tests listen here.</summary>
    public static event Action<LogLine>? Written;

    public static void Info(string text) => Write(new(false, text));

    public static void Error(string text) => Write(new(true, text));

    public static void Error(Exception e, object? where = null) =>
        Write(new(true, where == null ? e.ToString() : $"{where} : {e}"));

    static void Write(LogLine line)
    {
        if (line.IsError) Print(line.Text);
        Written?.Invoke(line);
    }

    /// <summary>The desktop may keep these lines in a file. A full disk refuses them there, which must not end the game too.</summary>
    static void Print(string text)
    {
        try { Console.Error.WriteLine(text); }
        catch (IOException) { }
    }
}

public readonly record struct LogLine(bool IsError, string Text);
