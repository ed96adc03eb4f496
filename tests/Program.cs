using Lobbyhop.Host.Storage;

/// <summary>What tests start as a process of its own, to kill it.</summary>
public static class Program
{
    public static void Main(string[] arguments)
    {
        if (arguments is not ["write", var file]) return;
        var preferences = new Preferences(file);
        preferences.Game.SetString("padding", new string('x', 20_000));
        for (int i = 1; ; i++)
        {
            preferences.Game.SetInt("saved", i);
            preferences.Save();
            Console.WriteLine(i);
        }
    }
}
