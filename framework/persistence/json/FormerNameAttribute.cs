namespace Framework;

/// <summary>
/// Declares the name of a saved member in older save files. The member is read under both names, but written only under its current one.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FormerNameAttribute(string name) : Attribute
{
    public string Name => name;
}
