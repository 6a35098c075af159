namespace Framework;

public static class TypeExtensions
{
    /// <summary>As one would write it: Pair&lt;Key,Box&lt;Item&gt;&gt;.</summary>
    public static string GetFriendlyName(this Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(",", type.GetGenericArguments().Select(GetFriendlyName))}>"
        : type.Name;
}
