namespace Framework;

public static class TypeExtensions
{
    /// <summary>As one would write it: Pair&lt;Key,Box&lt;Item&gt;&gt;.</summary>
    public static string GetFriendlyName(this Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(",", type.GetGenericArguments().Select(GetFriendlyName))}>"
        : type.Name;

    /// <summary>Whether a copy of the reference is a copy of the value: texts, and all that is no class.</summary>
    public static bool IsSimpleType(this Type type) => type.IsValueType || Type.GetTypeCode(type) != TypeCode.Object;

    /// <summary>Numbers, switches, characters, texts and enumerations, also those that can be none.</summary>
    public static bool IsSimple(this Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal);
    }
}
