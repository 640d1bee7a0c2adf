using System.Security.Cryptography;
using System.Text;

namespace Orlith;

/// <summary>Digests that tell texts apart; they protect nothing.</summary>
public static class Md5
{
    /// <returns>32 hexadecimal digits with small letters.</returns>
    public static string Of(string text) => Of(Encoding.UTF8.GetBytes(text));

    public static string Of(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));
}
