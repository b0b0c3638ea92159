using System.Security.Cryptography;
using System.Text;

namespace Game.Online;

/// <summary>The proof of an account at a provider.</summary>
public sealed record Credential(string Provider, string Token)
{
    /// <summary>What is stored of it: a hash, never the token.</summary>
    public string Key => $"{Provider}:{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Token)))}";

    public bool IsValid => Token != "";

    /// <summary>Without the token.</summary>
    public override string ToString() => Provider;
}
