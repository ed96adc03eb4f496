using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

/// <summary>
/// The cipher of the data files, and of texts that serve as keys: the same text always gives the same result. Whatever
/// cannot be decrypted throws.
/// </summary>
public static class EncryptUtils
{
    const int SaltLength = 8;
    static readonly ConcurrentDictionary<(string Password, string Salt), byte[]> keys = [];

    public static string EncryptStringDefault(string data) => EncryptText(data, GameSettings.Current.password);
    public static string DecryptStringDefault(string data) => DecryptText(data, GameSettings.Current.password);

    public static string EncryptText(string input, string password) =>
        Convert.ToBase64String(AES_Encrypt(Encoding.UTF8.GetBytes(input), password));

    public static string DecryptText(string input, string password) =>
        Encoding.UTF8.GetString(AES_Decrypt(Convert.FromBase64String(input), password));

    /// <summary>Gives another result each time.</summary>
    public static string EncryptStringRandom(string text, string password) =>
        Convert.ToBase64String(AES_Encrypt([.. GetRandomBytes(), .. Encoding.UTF8.GetBytes(text)], password));

    public static string DecryptStringRandom(string text, string password) =>
        Encoding.UTF8.GetString(AES_Decrypt(Convert.FromBase64String(text), password).AsSpan(SaltLength));

    public static int GetSaltLength() => SaltLength;
    public static byte[] GetRandomBytes() => RandomNumberGenerator.GetBytes(SaltLength);

    static byte[] AES_Encrypt(byte[] data, string password)
    {
        using var aes = Open(password, out var start);
        return aes.EncryptCbc(data, start);
    }

    static byte[] AES_Decrypt(byte[] data, string password)
    {
        using var aes = Open(password, out var start);
        return aes.DecryptCbc(data, start);
    }

    /// <summary>32 bytes of key and 16 to start with, drawn from the password and the salt.</summary>
    static Aes Open(string password, out byte[] start)
    {
        byte[] bytes = keys.GetOrAdd((password, GameSettings.Current.salt), static k => Rfc2898DeriveBytes.Pbkdf2(
            SHA256.HashData(Encoding.UTF8.GetBytes(k.Password)), Convert.FromHexString(k.Salt), 1000, HashAlgorithmName.SHA1, 48));
        var aes = Aes.Create();
        aes.Key = bytes[..32];
        start = bytes[32..];
        return aes;
    }
}
