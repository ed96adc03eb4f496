using System.Security.Cryptography;
using System.Text;
using Lobbyhop.Host;

namespace Lobbyhop.Pack;

/// <summary>What steps and checks work with.</summary>
public sealed class Workshop(string contentFolder, string cacheFolder) : IDisposable
{
    /// <summary>A headless game that reads the sources directly.</summary>
    public Stage Stage { get; } = new(new StageOptions { Content = [contentFolder] });
    public Content Content => Stage.Content;
    public PackageVersions Versions { get; } = new(contentFolder);

    /// <summary>A result that takes long to make and is kept between builds. The key must change with everything it depends on.</summary>
    public byte[] Kept(string key, Func<byte[]> make)
    {
        string file = Path.Combine(cacheFolder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key)))[..24]);
        if (File.Exists(file)) return File.ReadAllBytes(file);
        var made = make();
        Directory.CreateDirectory(cacheFolder);
        string beside = $"{file}.{Environment.ProcessId}.new";
        File.WriteAllBytes(beside, made);
        File.Move(beside, file, overwrite: true);
        return made;
    }

    public void Dispose() => Stage.Dispose();
}
