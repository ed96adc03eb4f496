using System.Security.Cryptography;
using System.Text;

/// <summary>Names for files that are kept by the address they came from.</summary>
public static class Md5Utils
{
    public static string CreateMD5Hash(string input) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(input)));
}
