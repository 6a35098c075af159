namespace Framework;

/// <summary>Gives a class a short name for saved JSON, which stays valid if the class is renamed or moved.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class JsonTypeNameAttribute(string typeName) : Attribute
{
    /// <summary>The attribute without a short name. Classes that have it are saved under their full name.</summary>
    public static readonly JsonTypeNameAttribute Default = new();

    public JsonTypeNameAttribute() : this("") { }

    public string TypeName => typeName;

    public override bool IsDefaultAttribute() => Equals(Default);
}
