using System.IO.Hashing;
using System.Text;
using Newtonsoft.Json;

namespace Lobbyhop.Host.Storage;

using Values = Dictionary<string, object>;

/// <summary>
/// The file behind <see cref="Preferences"/>. A write goes beside it (.new) and then takes its place, while the last good file is
/// kept (.old): whenever the program is killed, one of the three is whole.
/// </summary>
sealed class PreferenceFile(string path)
{
    /// <param name="Replaces">The checksum of the file whose place this one was to take.</param>
    sealed record Parts(Values Game, Values Device, string? Replaces = null);

    static readonly JsonSerializerSettings asWritten = new() { DateParseHandling = DateParseHandling.None };
    /// <summary>Half an emoji in a name must not stop every save.</summary>
    static readonly Encoding anyText = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: false);
    /// <summary>The checksum of the file that is in its place.</summary>
    string? current;
    bool complained;

    /// <exception cref="UnreadableSaveException"/>
    public void Read(PreferenceValues game, PreferenceValues device)
    {
        string[] candidates = [path, path + ".new", path + ".old"];
        foreach (string candidate in IsNewer(path + ".new") ? candidates.Prepend(path + ".new") : candidates)
        {
            if (TryRead(candidate) is not { } parts) continue;
            if (candidate != path) TryMove(candidate, path);
            game.Fill(parts.Game);
            device.Fill(parts.Device);
            break;
        }
        current = Checksum(path);
    }

    /// <summary>
    /// Whether the file is whole and only could not take its place: on Windows another program, such as a virus scanner, can prevent it.
    /// Beside any other file than the one it was to replace, it is a leftover of a data folder that a copy has been put over. Dates would
    /// not tell, because clocks and copying change them.
    /// </summary>
    bool IsNewer(string file)
    {
        if (!File.Exists(file)) return false;
        try
        {
            using var text = Open(file);
            return text != null && Parse(text)?.Replaces is { } replaced && replaced == Checksum(path);
        }
        catch (Exception e) when (e is JsonException || DiskErrors.Is(e))
        {
            return false;
        }
    }

    /// <summary>Null if the file is missing or cannot be read.</summary>
    static string? Checksum(string file)
    {
        try
        {
            return Checksum(File.ReadAllBytes(file));
        }
        catch (Exception e) when (DiskErrors.Is(e))
        {
            return null;
        }
    }

    static string Checksum(byte[] content) => Convert.ToHexString(XxHash128.Hash(content));

    /// <summary>False if the write fails. The error is logged once, not at every retry.</summary>
    public bool Write(Values game, Values device)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // One that a start with sudo has left behind may be deleted, but not written.
            File.Delete(path + ".new");
            byte[] content = anyText.GetBytes(JsonConvert.SerializeObject(new Parts(game, device, current), Formatting.Indented));
            using (var stream = new FileStream(path + ".new", FileMode.Create))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            if (File.Exists(path)) File.Replace(path + ".new", path, path + ".old", ignoreMetadataErrors: true);
            else File.Move(path + ".new", path);
            current = Checksum(content);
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
            if (Parse(text) is { } parts) return parts;
            Log.Error($"Preferences: nothing in {file}");
        }
        catch (Exception e) when (e is JsonException || DiskErrors.Is(e))
        {
            Log.Error(e, "Preferences");
        }
        TryMove(file, file + ".damaged");
        return null;
    }

    /// <summary>Null if there is nothing in it.</summary>
    static Parts? Parse(TextReader text) =>
        JsonConvert.DeserializeObject<Parts>(text.ReadToEnd(), asWritten) is { Game: not null, Device: not null } parts
            ? parts with { Game = Typed(parts.Game), Device = Typed(parts.Device) }
            : null;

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
