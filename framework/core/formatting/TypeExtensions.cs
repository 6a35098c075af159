namespace Framework;

public static class TypeExtensions
{
    /// <summary>Returns the name of a type with its type arguments, such as Pair&lt;Key,Box&lt;Item&gt;&gt;.</summary>
    public static string GetFriendlyName(this Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(",", type.GetGenericArguments().Select(GetFriendlyName))}>"
        : type.Name;

    /// <summary>Whether the type is a value type or string.</summary>
    public static bool IsSimpleType(this Type type) => type.IsValueType || Type.GetTypeCode(type) != TypeCode.Object;

    /// <summary>Whether the type is a primitive type, an enum, string or decimal, or a nullable one of these.</summary>
    public static bool IsSimple(this Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal);
    }
}
