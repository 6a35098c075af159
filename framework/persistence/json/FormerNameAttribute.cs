namespace Framework;

/// <summary>Under which older files know a member. It is read as well, and written no more.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FormerNameAttribute(string name) : Attribute
{
    public string Name => name;
}
