namespace Framework;

/// <summary>The short name under which saved texts know a class. It outlives renaming and moving the class.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class JsonTypeNameAttribute(string typeName) : Attribute
{
    public string TypeName => typeName;
}
