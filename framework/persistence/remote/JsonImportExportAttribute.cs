namespace Framework;

/// <summary>For an editor: the member holds remote JSON, to be pasted in and copied out.</summary>
/// <param name="jsonType">What the text is read as; none for any.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JsonImportExportAttribute(Type? jsonType = null, float textAreaLines = 20, bool hideOriginalField = false) : Attribute
{
    public Type? JsonType => jsonType;
    public float TextAreaLines => textAreaLines;
    public bool HideOriginalField => hideOriginalField;
    public bool Expanded { get; set; }
}
