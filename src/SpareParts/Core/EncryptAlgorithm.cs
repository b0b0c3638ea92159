using System.Security.Cryptography;
using System.Text;

namespace Game.Core;

public abstract class EncryptAlgorithm
{
    public abstract string Encrypt(string text);

    /// <summary>Returns null when a check of the plain text fails.</summary>
    public abstract string? Decrypt(string text);
}

/// <summary>
/// AES-128. Each call uses the next key that secret and salt give, so both sides must create an object for each text
/// or make the same calls in the same order.
/// </summary>
public sealed class AesCbcAlgorithm(string secret, string salt) : EncryptAlgorithm
{
    private const int KEY_ITERATIONS = 100;
    private const int BlockSize = 16;

    private int usedBytes;

    public override string Encrypt(string text)
    {
        using Aes aes = CreateAes(out byte[] start);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), start));
    }

    public override string Decrypt(string text)
    {
        using Aes aes = CreateAes(out byte[] start);
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(text), start));
    }

    private Aes CreateAes(out byte[] start)
    {
        int from = usedBytes;
        usedBytes += 2 * BlockSize;
        byte[] stream = Rfc2898DeriveBytes.Pbkdf2(
            Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(salt), KEY_ITERATIONS, HashAlgorithmName.SHA1, usedBytes);

        start = stream[(from + BlockSize)..];
        var aes = Aes.Create();
        aes.Key = stream[from..(from + BlockSize)];
        return aes;
    }
}

/// <summary>Puts a hash of the plain text in front, which detects damage and a wrong secret.</summary>
public sealed class AesCbcSha256Algorithm(string secret, string salt) : EncryptAlgorithm
{
    private const char DELIMITER = '.';

    private readonly AesCbcAlgorithm aes = new(secret, salt);
    private readonly HashService hashService = new();

    public override string Encrypt(string text) => $"{hashService.Hash(text)}{DELIMITER}{aes.Encrypt(text)}";

    public override string? Decrypt(string text)
    {
        string[] parts = text.Split(DELIMITER, StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length < 2)
            throw new FormatException("The text lacks its hash or its cipher.");

        string plain = aes.Decrypt(parts[1]);
        return hashService.Hash(plain) == parts[0] ? plain : null;
    }
}
