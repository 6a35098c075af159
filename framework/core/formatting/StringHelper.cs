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
}
