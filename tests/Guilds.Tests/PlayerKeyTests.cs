using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Guilds.Tests;

public sealed class PlayerKeyTests
{
    private const string Server = "guild.example.org";

    /// <summary>Registered players and older games have keys and signatures that the system's own cryptography made.</summary>
    [Fact]
    public void Keys_and_signatures_are_those_of_the_system()
    {
        Assert.Equal("kadb6b3b09193b51f1b70dfe2c0a7dce6", PlayerKey.IdOf("account of ada"));

        for (int i = 0; i < 50; i++)
        {
            string account = $"account {i}";
            using ECDsa system = SystemKeyOf(account);
            ECPoint point = system.ExportParameters(includePrivateParameters: false).Q;
            byte[] signed = Encoding.UTF8.GetBytes($"{Server}\nada");
            Hello hello = PlayerKey.Greet("ada", account, Server, isForeground: true);

            Assert.Equal(Base64Url.EncodeToString([.. point.X!, .. point.Y!]), hello.Key);
            Assert.True(system.VerifyData(signed, Base64Url.DecodeFromChars(hello.Signature), HashAlgorithmName.SHA256));
            Assert.True(PlayerKey.IsGenuine(hello with { Signature = Base64Url.EncodeToString(system.SignData(signed, HashAlgorithmName.SHA256)) }));
        }
    }

    [Fact]
    public void A_changed_greeting_is_no_proof()
    {
        Hello hello = PlayerKey.Greet("ada", "account", Server, isForeground: true);
        string other = PlayerKey.Greet("ada", "other account", Server, isForeground: true).Key;
        Hello[] forged =
        [
            hello with { PlayerId = "bob" },
            hello with { Server = "other.example.org" },
            hello with { Key = other },
            hello with { Key = Base64Url.EncodeToString(new byte[64]) },
            hello with { Key = "" },
            hello with { Signature = "" },
            hello with { Signature = hello.Signature[4..] },
            hello with { Signature = Base64Url.EncodeToString(new byte[64]) },
        ];

        Assert.True(PlayerKey.IsGenuine(hello));
        Assert.All(forged, static greeting => Assert.False(PlayerKey.IsGenuine(greeting)));
    }

    private static ECDsa SystemKeyOf(string account)
    {
        byte[] number = HMACSHA256.HashData(Encoding.UTF8.GetBytes(account), "guild player"u8);
        number[0] &= 0x7F;
        return ECDsa.Create(new ECParameters { Curve = ECCurve.NamedCurves.nistP256, D = number });
    }
}
