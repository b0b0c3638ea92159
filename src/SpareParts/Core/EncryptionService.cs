namespace Game.Core;

public enum EncryptionType
{
    AES_CBC_SHA_256,
    AES_CBC,
}

/// <summary>
/// Encrypts strings to Base64. The key and the initialisation vector follow from secret and salt alone, so equal
/// texts give equal results. Meant for peers that use this format, not for new secrets.
/// </summary>
public sealed class EncryptionService
{
    public string Encrypt(string secret, string salt, string input) => Encrypt(EncryptionType.AES_CBC, secret, salt, input);

    public string Encrypt(EncryptionType type, string secret, string salt, string input) =>
        CreateEncryptAlgorithm(type, secret, salt).Encrypt(input);

    public string? Decrypt(string secret, string salt, string input) => Decrypt(EncryptionType.AES_CBC, secret, salt, input);

    public string? Decrypt(EncryptionType type, string secret, string salt, string input) =>
        CreateEncryptAlgorithm(type, secret, salt).Decrypt(input);

    private static EncryptAlgorithm CreateEncryptAlgorithm(EncryptionType type, string secret, string salt) => type switch
    {
        EncryptionType.AES_CBC_SHA_256 => new AesCbcSha256Algorithm(secret, salt),
        EncryptionType.AES_CBC => new AesCbcAlgorithm(secret, salt),
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
