namespace Framework;

/// <summary>Gives a class a short name for saved JSON, which stays valid if the class is renamed or moved.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class JsonTypeNameAttribute(string typeName) : Attribute
{
    public string TypeName => typeName;
}
