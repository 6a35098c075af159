using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace Framework;

/// <summary>Encrypts texts with a password. Encrypting the same text again gives the same result.</summary>
public sealed class Crypt
{
    const int VectorBytes = 16;

    readonly byte[] _key, _vector;

    /// <param name="keySize">The size of the AES key, in bits.</param>
    public Crypt(string password, ReadOnlySpan<byte> salt, int keySize, int iterations)
    {
        int keyBytes = keySize / 8;
        byte[] derived = Rfc2898DeriveBytes.Pbkdf2(password, salt, iterations, HashAlgorithmName.SHA1, keyBytes + VectorBytes);
        (_key, _vector) = (derived[..keyBytes], derived[keyBytes..]);
    }

    /// <inheritdoc cref="Crypt(string, ReadOnlySpan{byte}, int, int)"/>
    public Crypt(string password, string salt, int keySize, int iterations)
        : this(password, Encoding.ASCII.GetBytes(salt), keySize, iterations) { }

    public string Encrypt(string text)
    {
        using var aes = MakeCipher();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), _vector));
    }

    /// <param name="catchError">Whether to return false, instead of throwing, if the text cannot be decrypted.</param>
    /// <returns>False if the text is damaged or was encrypted with another password. In rare cases, this is not detected: the result is
    /// true, but <paramref name="text"/> is meaningless.</returns>
    public bool Decrypt(string encrypted, [NotNullWhen(true)] out string? text, bool catchError = true)
    {
        text = null;
        try
        {
            byte[] bytes = Convert.FromBase64String(encrypted);
            if (bytes.Length == 0) throw new CryptographicException("There is nothing to decipher.");
            using var aes = MakeCipher();
            text = Encoding.UTF8.GetString(aes.DecryptCbc(bytes, _vector));
            return true;
        }
        catch (Exception e) when (catchError && e is FormatException or CryptographicException)
        {
            return false;
        }
    }

    Aes MakeCipher()
    {
        var aes = Aes.Create();
        aes.Key = _key;
        return aes;
    }
}
