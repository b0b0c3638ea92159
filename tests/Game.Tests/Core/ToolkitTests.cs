using Game.Core;

namespace Game.Tests;

public sealed class ToolkitTests
{
    [Fact]
    public void Hashes_match_the_standard_test_vectors()
    {
        HashService hashes = new();

        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", hashes.Hash(HashType.MD5, "abc"));
        Assert.Equal("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad", hashes.Hash("abc"));
        Assert.Equal(
            "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843",
            new HMacService().HMac("Jefe", "what do ya want for nothing?"));
    }

    [Fact]
    public void Compressed_and_encrypted_texts_can_be_restored()
    {
        const string text = "Grüße, 狐! 🦊";
        EncryptionService cipher = new();
        string secret = cipher.Encrypt(EncryptionType.AES_CBC_SHA_256, "key", "salt and pepper", text);

        Assert.Equal(text, new CompressService().Decompress(new CompressService().Compress(text)));
        Assert.Equal(text, cipher.Decrypt("key", "salt and pepper", cipher.Encrypt("key", "salt and pepper", text)));
        Assert.Equal(text, cipher.Decrypt(EncryptionType.AES_CBC_SHA_256, "key", "salt and pepper", secret));
        Assert.Null(cipher.Decrypt(EncryptionType.AES_CBC_SHA_256, "key", "salt and pepper", "0" + secret));
        Assert.Equal(text, new AesCbcSha256Algorithm("key", "salt and pepper").Decrypt(secret));
    }

    [Fact]
    public void Each_call_on_one_cipher_uses_the_next_key()
    {
        AesCbcAlgorithm sender = new("key", "salt and pepper");
        AesCbcAlgorithm receiver = new("key", "salt and pepper");
        string first = sender.Encrypt("");
        string second = sender.Encrypt("");

        Assert.EndsWith("==", first);
        Assert.NotEqual(first, second);
        Assert.Equal(("", ""), (receiver.Decrypt(first), receiver.Decrypt(second)));
    }

    [Fact]
    public void Bitmasks_and_paths_are_combined()
    {
        Assert.Equal(ulong.MaxValue - 8, ulong.MaxValue.UnsetBit(3));
        Assert.True(0ul.SetBit(40).IsBitSet(40));
        Assert.Equal("https://example.org/a/b/c/", new Uri("https://example.org/a/").Append("/b/", "c/").AbsoluteUri);
    }

    [Fact]
    public void A_container_fills_constructors_and_marked_members()
    {
        TypeContainer container = new();
        container.Register<Pack>();
        container.RegisterInstance("Ember", "leader");
        container.RegisterInstance("Wart", "member");
        Pack pack = container.Resolve<Pack>()!;

        Assert.Equal(("Ember", "Wart"), (pack.Leader, pack.Second));
        Assert.Equal(["Ember", "Wart"], pack.All);
        Assert.NotSame(pack, container.Resolve<Pack>());
        Assert.Null(container.Resolve<Pack>(requireInstance: true));
        Assert.Null(container.Resolve<string>());
        Assert.Throws<ArgumentException>(() => container.Resolve<Pack>(null, false, "", Array.Empty<string>()));
    }

    [Fact]
    public void A_container_names_the_relation_whose_implementation_does_not_fit()
    {
        TypeContainer container = new();
        container.RegisterRelation<Pack, object, List<int>>();
        container.RegisterRelation(typeof(Pack), typeof(string), typeof(object));

        Assert.IsType<List<int>>(container.ResolveRelation<object>(typeof(Pack)));
        Assert.Null(container.ResolveRelation<object>(typeof(string)));
        InvalidCastException error = Assert.Throws<InvalidCastException>(() => container.ResolveRelation<string>(typeof(Pack)));
        Assert.Equal("Resolve Relation couldn't cast  to String from Pack", error.Message);
        Assert.IsType<InvalidCastException>(error.InnerException);
    }

    private sealed class Pack(string leader, string[] all)
    {
        public string Leader { get; } = leader != "" ? leader : throw new ArgumentException("A pack has a leader.");
        public string[] All => all;

        [Inject("member")]
        public string? Second { get; set; }
    }
}
