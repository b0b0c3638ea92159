using System.Security.Cryptography;
using System.Text;

namespace Game.Core;

public enum EncryptionType
{
    /// <summary>Puts a hash of the plain text in front, which detects damage and a wrong secret.</summary>
    AES_CBC_SHA_256,

    AES_CBC,
}

/// <summary>
/// Encrypts strings to Base64. The key and the initialisation vector follow from secret and salt alone, so equal
/// texts give equal results. Meant for peers that use this format, not for new secrets.
/// </summary>
public sealed class EncryptionService
{
    private const int KEY_ITERATIONS = 100;
    private const int BlockSize = 16;
    private const char DELIMITER = '.';

    private readonly HashService hashes = new();

    public string Encrypt(string secret, string salt, string input) => Encrypt(EncryptionType.AES_CBC, secret, salt, input);

    public string Encrypt(EncryptionType type, string secret, string salt, string input)
    {
        using Aes aes = CreateAes(secret, salt, out byte[] first);
        string cipher = Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(input), first));

        return type == EncryptionType.AES_CBC_SHA_256 ? $"{hashes.Hash(input)}{DELIMITER}{cipher}" : cipher;
    }

    public string? Decrypt(string secret, string salt, string input) => Decrypt(EncryptionType.AES_CBC, secret, salt, input);

    /// <summary>Returns null when the hash does not match the text.</summary>
    public string? Decrypt(EncryptionType type, string secret, string salt, string input)
    {
        string[] parts = type == EncryptionType.AES_CBC_SHA_256
            ? input.Split(DELIMITER, StringSplitOptions.RemoveEmptyEntries)
            : ["", input];

        if (parts.Length < 2)
            throw new FormatException("The text lacks its digest or its cipher.");

        using Aes aes = CreateAes(secret, salt, out byte[] first);
        string plain = Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(parts[1]), first));

        return type == EncryptionType.AES_CBC || hashes.Hash(plain) == parts[0] ? plain : null;
    }

    private static Aes CreateAes(string secret, string salt, out byte[] first)
    {
        byte[] stream = Rfc2898DeriveBytes.Pbkdf2(
            Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(salt), KEY_ITERATIONS, HashAlgorithmName.SHA1, 2 * BlockSize);

        first = stream[BlockSize..];
        var aes = Aes.Create();
        aes.Key = stream[..BlockSize];
        return aes;
    }
}
