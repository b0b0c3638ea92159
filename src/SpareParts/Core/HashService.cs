using System.Security.Cryptography;
using System.Text;

namespace Game.Core;

public enum HashType
{
    MD5,
    SHA_256,
    SHA_512,
}

/// <summary>Hashes strings to lower-case hexadecimal.</summary>
public sealed class HashService
{
    public string Hash(string text) => Hash(HashType.SHA_256, text);

    public string Hash(HashType type, string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);

        return Convert.ToHexStringLower(type switch
        {
            HashType.MD5 => MD5.HashData(bytes),
            HashType.SHA_256 => SHA256.HashData(bytes),
            HashType.SHA_512 => SHA512.HashData(bytes),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        });
    }
}

public enum HMacType
{
    HMAC_MD5,
    HMAC_SHA_256,
    HMAC_SHA_512,
}

/// <summary>Hashes strings with a key (HMAC).</summary>
public sealed class HMacService
{
    public string HMac(string key, string input) => HMac(HMacType.HMAC_SHA_256, key, input);

    public string HMac(HMacType type, string key, string input)
    {
        byte[] secret = Encoding.UTF8.GetBytes(key);
        byte[] bytes = Encoding.UTF8.GetBytes(input);

        return Convert.ToHexStringLower(type switch
        {
            HMacType.HMAC_MD5 => HMACMD5.HashData(secret, bytes),
            HMacType.HMAC_SHA_256 => HMACSHA256.HashData(secret, bytes),
            HMacType.HMAC_SHA_512 => HMACSHA512.HashData(secret, bytes),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        });
    }
}
