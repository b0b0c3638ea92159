using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace GuildProtocol;

/// <summary>
/// Proves to a server that a player owns an account. The server gets a public key, and its own name signed with it. Neither is
/// worth anything to another server, and the account's key is never sent.
/// </summary>
public static class PlayerKey
{
    private const char OwnIdMark = 'k';
    private const int OwnIdBytes = 16;
    private const int CoordinateLength = 32;

    /// <summary>An id that only the owner of the account's key can register.</summary>
    public static string IdOf(string accountKey)
    {
        using ECDsa key = Derive(accountKey);
        return OwnIdOf(PublicKeyOf(key));
    }

    /// <param name="server">See <see cref="GuildAddress.Name"/>.</param>
    public static Hello Greet(string playerId, string accountKey, string server, bool isForeground)
    {
        using ECDsa key = Derive(accountKey);
        string publicKey = PublicKeyOf(key);
        return new Hello(Hello.CurrentVersion, playerId, publicKey, isForeground)
        {
            Server = server,
            Signature = Base64Url.EncodeToString(key.SignData(Signed(server, playerId), HashAlgorithmName.SHA256)),
            FormerKey = ProveFormerKey(HashOf(accountKey), server, playerId, publicKey),
        };
    }

    /// <summary>Whether the greeting comes from the owner of its public key, and the player's id is not made from another key.</summary>
    public static bool IsGenuine(Hello hello)
    {
        if (!Base64Url.IsValid(hello.Key, out int length) || length != 2 * CoordinateLength || !Base64Url.IsValid(hello.Signature))
            return false;

        byte[] point = Base64Url.DecodeFromChars(hello.Key);
        try
        {
            using ECDsa key = ECDsa.Create(new ECParameters
            {
                Curve = ECCurve.NamedCurves.nistP256,
                Q = new ECPoint { X = point[..CoordinateLength], Y = point[CoordinateLength..] },
            });
            return key.VerifyData(Signed(hello.Server, hello.PlayerId), Base64Url.DecodeFromChars(hello.Signature), HashAlgorithmName.SHA256)
                && (!IsOwnId(hello.PlayerId) || hello.PlayerId == OwnIdOf(hello.Key));
        }
        catch (CryptographicException)
        {
            return false;
        }
    }

    /// <summary>
    /// Whether the greeting comes from the player whose account key has this hash. Earlier versions sent the key itself, and
    /// servers have kept its hash.
    /// </summary>
    public static bool KnowsFormerKey(Hello hello, string hash) => CryptographicOperations.FixedTimeEquals(
        Encoding.UTF8.GetBytes(ProveFormerKey(hash, hello.Server, hello.PlayerId, hello.Key)), Encoding.UTF8.GetBytes(hello.FormerKey));

    /// <summary>The first bit is cleared because the private number must be smaller than the order of the curve.</summary>
    private static ECDsa Derive(string accountKey)
    {
        byte[] number = HMACSHA256.HashData(Encoding.UTF8.GetBytes(accountKey), "guild player"u8);
        number[0] &= 0x7F;
        return ECDsa.Create(new ECParameters { Curve = ECCurve.NamedCurves.nistP256, D = number });
    }

    private static string PublicKeyOf(ECDsa key) => key.ExportParameters(includePrivateParameters: false).Q is var point ? Base64Url.EncodeToString([.. point.X!, .. point.Y!]) : "";

    private static byte[] Signed(string server, string playerId) => Encoding.UTF8.GetBytes($"{server}\n{playerId}");

    private static string HashOf(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static string ProveFormerKey(string hash, string server, string playerId, string publicKey) =>
        Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes(hash), Encoding.UTF8.GetBytes($"{server}\n{playerId}\n{publicKey}")));

    private static bool IsOwnId(string id) => id.Length == 1 + (2 * OwnIdBytes) && id[0] == OwnIdMark;

    private static string OwnIdOf(string publicKey) => OwnIdMark + HashOf(publicKey)[..(2 * OwnIdBytes)].ToLowerInvariant();
}
