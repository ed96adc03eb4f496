/// <summary>
/// The id of this installation. It also has a file of its own, so that the server still knows the player, and hands back the
/// saved game, when the save files are lost.
/// </summary>
static class MachineId
{
    const string Name = "machine_id", Prefix = "Desktop";

    public static string Get()
    {
        var device = Stage.Current.Preferences.Device;
        if (!device.Has(Name)) device.SetString(Name, FromFile());
        return device.GetString(Name);
    }

    public static string New() => Prefix + Guid.NewGuid();

    static string FromFile()
    {
        string id = New();
        if (IOUtils.GetPersistentPath(Name) is not { } file) return id;
        try
        {
            string kept = File.Exists(file) ? File.ReadAllText(file) : "";
            if (kept.Length == id.Length && kept.StartsWith(Prefix)) return kept;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, id);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"The machine's id is kept in the preferences only: {e.Message}");
        }
        return id;
    }
}
