namespace Framework;

/// <summary>Marks a member that holds the JSON of a remote value. An editor should make that JSON easy to copy and paste.</summary>
/// <param name="jsonType">The type of object that the member's JSON describes; null for any type.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonImportExportAttribute(Type? jsonType = null, float textAreaLines = 20, bool hideOriginalField = false) : Attribute
{
    public Type? JsonType => jsonType;
    public float TextAreaLines => textAreaLines;
    public bool HideOriginalField => hideOriginalField;
    public bool Expanded { get; set; }
}
