using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace Game.Data;

/// <summary>
/// Encrypts save files. The result is the Base64 form of salt, initialisation vector and cipher text. The cipher is
/// Rijndael with 256-bit blocks, which .NET's AES does not support.
/// </summary>
internal sealed class SaveCipher(string password)
{
    private const int BlockBits = 256;
    private const int Bytes = BlockBits / 8;
    private const int Iterations = 1000;

    /// <summary>Encrypts JSON. Each call gives a different result.</summary>
    public byte[] Encode(ReadOnlySpan<byte> json)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(Bytes);
        byte[] vector = RandomNumberGenerator.GetBytes(Bytes);
        byte[] secret = Run(true, salt, vector, Encoding.ASCII.GetBytes(Convert.ToBase64String(json)));
        return Encoding.ASCII.GetBytes(Convert.ToBase64String([.. salt, .. vector, .. secret]));
    }

    /// <summary>Returns the JSON of an encrypted or plain file, so that saves survive a change of the encryption setting.</summary>
    /// <exception cref="InvalidDataException">The file is damaged, or was written with another password.</exception>
    public byte[] Decode(ReadOnlySpan<byte> content)
    {
        content = WithoutMark(content);
        if (content.StartsWith("{"u8))
            return content.ToArray();

        try
        {
            byte[] all = Convert.FromBase64String(Encoding.ASCII.GetString(content));
            byte[] plain = Run(false, all[..Bytes], all[Bytes..(2 * Bytes)], all[(2 * Bytes)..]);
            return WithoutMark(Convert.FromBase64String(Encoding.ASCII.GetString(WithoutMark(plain)))).ToArray();
        }
        catch (Exception error) when (error is FormatException or CryptoException or ArgumentException)
        {
            throw new InvalidDataException(error.Message, error);
        }
    }

    private static ReadOnlySpan<byte> WithoutMark(ReadOnlySpan<byte> text) =>
        text.StartsWith(Encoding.UTF8.Preamble) ? text[Encoding.UTF8.Preamble.Length..] : text;

    private byte[] Run(bool isEncoding, byte[] salt, byte[] vector, byte[] text)
    {
        byte[] key = Rfc2898DeriveBytes.Pbkdf2(password, salt, Iterations, HashAlgorithmName.SHA1, Bytes);
        PaddedBufferedBlockCipher cipher = new(new CbcBlockCipher(new RijndaelEngine(BlockBits)), new Pkcs7Padding());
        cipher.Init(isEncoding, new ParametersWithIV(new KeyParameter(key), vector));
        return cipher.DoFinal(text);
    }
}
