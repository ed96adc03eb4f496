using System.Text;
using Newtonsoft.Json;

namespace Lobbyhop.Host.Storage;

using Values = Dictionary<string, object>;

/// <summary>
/// The file behind <see cref="Preferences"/>. A write goes beside it (.new), the last good file steps aside (.old), then
/// the new one takes its place: whenever the program is killed, one of the three is whole.
/// </summary>
sealed class PreferenceFile(string path)
{
    sealed record Parts(Values Game, Values Device);

    static readonly JsonSerializerSettings asWritten = new() { DateParseHandling = DateParseHandling.None };
    /// <summary>Half an emoji in a name must not stop every save.</summary>
    static readonly Encoding anyText = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: false);
    bool complained;

    /// <exception cref="UnreadableSaveException"/>
    public void Read(PreferenceValues game, PreferenceValues device)
    {
        foreach (string candidate in new[] { path, path + ".new", path + ".old" })
        {
            if (TryRead(candidate) is not { } parts) continue;
            if (candidate != path) TryMove(candidate, path);
            game.Fill(parts.Game);
            device.Fill(parts.Device);
            return;
        }
    }

    /// <summary>False if the write fails. The error is logged once, not at every retry.</summary>
    public bool Write(Values game, Values device)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // One that a start with sudo has left behind may be deleted, but not written.
            File.Delete(path + ".new");
            using (var stream = new FileStream(path + ".new", FileMode.Create))
            {
                using (var text = new StreamWriter(stream, anyText, leaveOpen: true))
                    text.Write(JsonConvert.SerializeObject(new Parts(game, device), Formatting.Indented));
                stream.Flush(flushToDisk: true);
            }
            if (File.Exists(path)) File.Move(path, path + ".old", overwrite: true);
            File.Move(path + ".new", path);
            complained = false;
            return true;
        }
        catch (Exception e)
        {
            if (!complained) Log.Error(e, "Preferences");
            complained = true;
            return false;
        }
    }

    /// <summary>Null if it is missing or damaged. A damaged one is put aside, so that it never replaces the last good file.</summary>
    static Parts? TryRead(string file)
    {
        try
        {
            using var text = Open(file);
            if (text == null) return null;
            var parts = JsonConvert.DeserializeObject<Parts>(text.ReadToEnd(), asWritten);
            if (parts is { Game: not null, Device: not null }) return new(Typed(parts.Game), Typed(parts.Device));
            Log.Error($"Preferences: nothing in {file}");
        }
        catch (Exception e) when (e is JsonException || DiskErrors.Is(e))
        {
            Log.Error(e, "Preferences");
        }
        TryMove(file, file + ".damaged");
        return null;
    }

    /// <summary>Null if there is no such file. File.Exists would say so of every file in a folder that is closed to this user.</summary>
    static StreamReader? Open(string file)
    {
        try
        {
            return new(file);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (Exception e) when (DiskErrors.Is(e))
        {
            throw new UnreadableSaveException(file, e);
        }
    }

    /// <summary>A read-only folder must not stop the start.</summary>
    static void TryMove(string from, string to)
    {
        try
        {
            File.Move(from, to, overwrite: true);
        }
        catch (Exception e) when (DiskErrors.Is(e))
        {
            Log.Error(e, "Preferences");
        }
    }

    static Values Typed(Values read) => read.Where(v => v.Value != null).ToDictionary(v => v.Key, v => v.Value switch
    {
        long number => (int)number,
        double number => (float)number,
        _ => v.Value,
    });
}
