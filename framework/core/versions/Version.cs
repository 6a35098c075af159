using System.Globalization;
using System.Text;
using Newtonsoft.Json;

namespace Framework;

public interface IVersion
{
    int Major { get; }
    int Minor { get; }
    int Patch { get; }
    int Build { get; }

    /// <summary>
    /// Formats the first <paramref name="depth"/> parts of the version. A digit 2, 3 or 4 in <paramref name="zeros"/> is the minimum width
    /// of the part at the same position: with "022", version 1.2.3 becomes 1.02.03.
    /// </summary>
    string GetString(int depth, string? prefix = null, string? zeros = null);

    /// <summary>Returns the version as one number, without the build number.</summary>
    int GetCode();
}

/// <summary>A version number with four parts, such as 1.2.3.4.</summary>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct Version(
    [property: JsonProperty("Maj")] int Major, [property: JsonProperty("Min")] int Minor, [property: JsonProperty("P")] int Patch,
    [property: JsonProperty("B")] int Build) : IVersion
{
    /// <summary>A part of a version. Comparisons can ignore all parts after a given one.</summary>
    public enum Category { Major, Minor, Patch, Build }

    public string GetString(int depth, string? prefix = null, string? zeros = null)
    {
        var text = new StringBuilder(prefix, 20);
        ReadOnlySpan<int> parts = [Major, Minor, Patch, Build];
        for (int i = 0; i < Math.Min(depth, parts.Length); i++)
        {
            if (i > 0) text.Append('.');
            int width = i < zeros?.Length && zeros[i] is >= '2' and <= '4' ? zeros[i] - '0' : 0;
            text.Append(parts[i].ToString("D" + width, CultureInfo.InvariantCulture));
        }
        return text.ToString();
    }

    public int CompareTo(IVersion other, Category mostSpecific = Category.Build)
    {
        int difference = Major.CompareTo(other.Major);
        if (difference == 0 && mostSpecific >= Category.Minor) difference = Minor.CompareTo(other.Minor);
        if (difference == 0 && mostSpecific >= Category.Patch) difference = Patch.CompareTo(other.Patch);
        if (difference == 0 && mostSpecific >= Category.Build) difference = Build.CompareTo(other.Build);
        return difference;
    }

    public bool Equals(IVersion? other) => other != null && CompareTo(other) == 0;

    public int GetCode() => Patch + Minor * 1_000 + Major * 1_000_000;

    public string ToBaseString() => GetString(depth: 4);

    /// <summary>Reads a version such as "1.2.3.4". Missing parts become 0.</summary>
    public static Version FromBaseString(string text)
    {
        var parts = new int[4];
        string[] pieces = text.Split('.');
        for (int i = 0; i < Math.Min(pieces.Length, parts.Length); i++) parts[i] = int.Parse(pieces[i], CultureInfo.InvariantCulture);
        return new(parts[0], parts[1], parts[2], parts[3]);
    }

    public override string ToString() => ToBaseString();

    public static bool operator <(Version a, Version b) => a.CompareTo(b) < 0;
    public static bool operator >(Version a, Version b) => a.CompareTo(b) > 0;
    public static bool operator <=(Version a, Version b) => a.CompareTo(b) <= 0;
    public static bool operator >=(Version a, Version b) => a.CompareTo(b) >= 0;
}
