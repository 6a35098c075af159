namespace Framework.Core.Formatting;

public static class StringHelper
{
    /// <summary>Random letters and digits.</summary>
    public static string GetGloballyUniqueID(int length = 15)
    {
        if (length > 22) throw new ArgumentOutOfRangeException(nameof(length), $"Max Guid length is 22! Entered: {length}");
        while (true)
        {
            string id = Convert.ToBase64String(Guid.NewGuid().ToByteArray()).Replace("=", "").Replace("+", "").Replace("/", "");
            if (id.Length >= length) return id[..length];
        }
    }

    /// <summary>Fills a text up on its left.</summary>
    public static string AddLeadingChars(string str, char c, int length) => str.PadLeft(Math.Max(length, 0), c);

    /// <summary>The same for the same text in every run and on every machine.</summary>
    public static int StableHash(string text)
    {
        int even = 5381, odd = even;
        unchecked
        {
            for (int i = 0; i < text.Length && text[i] != 0; i += 2)
            {
                even = even * 33 ^ text[i];
                if (i + 1 == text.Length || text[i + 1] == 0) break;
                odd = odd * 33 ^ text[i + 1];
            }
            return even + odd * 1566083941;
        }
    }
}
