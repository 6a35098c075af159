namespace Framework;

/// <summary>Tells an editor that the member holds remote JSON, which should be easy to paste in and copy out.</summary>
/// <param name="jsonType">The type to which the JSON is converted; null for any type.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonImportExportAttribute(Type? jsonType = null, float textAreaLines = 20, bool hideOriginalField = false) : Attribute
{
    public Type? JsonType => jsonType;
    public float TextAreaLines => textAreaLines;
    public bool HideOriginalField => hideOriginalField;
    public bool Expanded { get; set; }
}
