using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Asn1.X9;
using Org.BouncyCastle.Crypto.Digests;
using Org.BouncyCastle.Crypto.EC;
using Org.BouncyCastle.Crypto.Parameters;
using Org.BouncyCastle.Crypto.Signers;
using Org.BouncyCastle.Math;

namespace GuildProtocol;

/// <summary>
/// Proves to a server that a player owns an account. The server gets a public key, and its own name signed with it. Neither is
/// worth anything to another server, and the account's key is never sent. The signatures are those of <see cref="ECDsa"/>, which
/// is not used itself because Wine, where some play the game for Windows, has none.
/// </summary>
public static class PlayerKey
{
    private const char OwnIdMark = 'k';
    private const int OwnIdBytes = 16;
    private const int CoordinateLength = 32;
    private const byte UncompressedPoint = 4;

    private static readonly ECDomainParameters Curve = new(CustomNamedCurves.GetByOid(X9ObjectIdentifiers.Prime256v1));

    /// <summary>An id that only the owner of the account's key can register.</summary>
    public static string IdOf(string accountKey) => OwnIdOf(PublicKeyOf(Derive(accountKey)));

    /// <param name="server">See <see cref="GuildAddress.Name"/>.</param>
    public static Hello Greet(string playerId, string accountKey, string server, bool isForeground)
    {
        ECPrivateKeyParameters key = Derive(accountKey);
        string publicKey = PublicKeyOf(key);
        return new Hello(Hello.CurrentVersion, playerId, publicKey, isForeground)
        {
            Server = server,
            Signature = Base64Url.EncodeToString(SignerWith(key, Signed(server, playerId)).GenerateSignature()),
            FormerKey = ProveFormerKey(HashOf(accountKey), server, playerId, publicKey),
        };
    }

    /// <summary>Whether the greeting comes from the owner of its public key, and the player's id is not made from another key.</summary>
    public static bool IsGenuine(Hello hello)
    {
        if (!Base64Url.IsValid(hello.Key, out int length) || length != 2 * CoordinateLength || !Base64Url.IsValid(hello.Signature))
            return false;

        try
        {
            ECPublicKeyParameters key = new(Curve.Curve.DecodePoint([UncompressedPoint, .. Base64Url.DecodeFromChars(hello.Key)]), Curve);
            return SignerWith(key, Signed(hello.Server, hello.PlayerId)).VerifySignature(Base64Url.DecodeFromChars(hello.Signature))
                && (!IsOwnId(hello.PlayerId) || hello.PlayerId == OwnIdOf(hello.Key));
        }
        catch (ArgumentException)
        {
            // The point is not on the curve.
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
    private static ECPrivateKeyParameters Derive(string accountKey)
    {
        byte[] number = HMACSHA256.HashData(Encoding.UTF8.GetBytes(accountKey), "guild player"u8);
        number[0] &= 0x7F;
        return new ECPrivateKeyParameters(new BigInteger(1, number), Curve);
    }

    private static string PublicKeyOf(ECPrivateKeyParameters key) => Base64Url.EncodeToString(Curve.G.Multiply(key.D).GetEncoded(compressed: false).AsSpan(1));

    private static DsaDigestSigner SignerWith(ECKeyParameters key, byte[] message)
    {
        DsaDigestSigner signer = new(new ECDsaSigner(new HMacDsaKCalculator(new Sha256Digest())), new Sha256Digest(), PlainDsaEncoding.Instance);
        signer.Init(key.IsPrivate, key);
        signer.BlockUpdate(message, 0, message.Length);
        return signer;
    }

    private static byte[] Signed(string server, string playerId) => Encoding.UTF8.GetBytes($"{server}\n{playerId}");

    private static string HashOf(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static string ProveFormerKey(string hash, string server, string playerId, string publicKey) =>
        Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes(hash), Encoding.UTF8.GetBytes($"{server}\n{playerId}\n{publicKey}")));

    private static bool IsOwnId(string id) => id.Length == 1 + (2 * OwnIdBytes) && id[0] == OwnIdMark;

    private static string OwnIdOf(string publicKey) => OwnIdMark + HashOf(publicKey)[..(2 * OwnIdBytes)].ToLowerInvariant();
}
