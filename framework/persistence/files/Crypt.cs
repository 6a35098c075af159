using System.Security.Cryptography;
using System.Text;

namespace Framework;

/// <summary>Keeps a save readable only with its password. The same text always gives the same letters.</summary>
public sealed class Crypt
{
    const int Rounds = 2, KeyBytes = 16, VectorBytes = 16;

    static readonly byte[] Salt = Convert.FromHexString("5a0c7e19b3d8f2460e9c1b7a3d5f8e26");

    readonly byte[] _key, _vector;

    public Crypt(string password)
    {
        byte[] drawn = Rfc2898DeriveBytes.Pbkdf2(password, Salt, Rounds, HashAlgorithmName.SHA1, KeyBytes + VectorBytes);
        (_key, _vector) = (drawn[..KeyBytes], drawn[KeyBytes..]);
    }

    /// <summary>One character of each in turn, then the rest of the longer one.</summary>
    public static string AddStrings(string first, string second)
    {
        var both = new StringBuilder(first.Length + second.Length);
        for (int i = 0; i < Math.Max(first.Length, second.Length); i++)
        {
            if (i < first.Length) both.Append(first[i]);
            if (i < second.Length) both.Append(second[i]);
        }
        return both.ToString();
    }

    public string Encrypt(string text)
    {
        using var aes = MakeCipher();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), _vector));
    }

    /// <returns>None when the letters are damaged or belong to another password.</returns>
    public string? Decrypt(string letters)
    {
        try
        {
            byte[] bytes = Convert.FromBase64String(letters);
            using var aes = MakeCipher();
            return bytes.Length == 0 ? null : Encoding.UTF8.GetString(aes.DecryptCbc(bytes, _vector));
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            return null;
        }
    }

    Aes MakeCipher()
    {
        var aes = Aes.Create();
        aes.Key = _key;
        return aes;
    }
}
