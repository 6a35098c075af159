namespace Framework;

/// <summary>The base class of attributes that tell an inspector how to display a member. The game itself does not use them.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class InspectorAttribute : Attribute;

public enum ContentAlignment { Left, Center, Right }

public enum ObjectFieldVisibilityMode { Shown, Hidden, ShowIfNull }

public enum LabelVisibilityMode { ShowIfObjectFieldVisible, Shown, Hidden }

public enum DropdownChildrenDisplayType { HideChildren, ShowChildrenInFoldout, ShowChildrenInline }

public enum SelectorReloadActionType { None, SelectPreviouslySelected, SelectFirst, Clear }

public enum SceneReferenceType { Path, Name }

/// <summary>Tells an inspector to display a coloured strip next to the member.</summary>
public sealed class ColoredRectAttribute : InspectorAttribute
{
    public enum DisplayMode { Left, Right, Top, Bottom }

    public ColoredRectAttribute(float r, float g, float b, float a) : this(new Color(r, g, b, a)) { }
    public ColoredRectAttribute(Color color) => Color = color;
    public ColoredRectAttribute(string getColor) => GetColor = getColor;

    public Color Color { get; set; }

    /// <summary>The name of a member. The inspector draws a strip in the colour that this member returns.</summary>
    public string? GetColor { get; set; }
    public DisplayMode Mode { get; set; } = DisplayMode.Top;
    public float Width { get; set; }
    public float Height { get; set; }
    public float SpaceBefore { get; set; }
    public float SpaceAfter { get; set; }
}

/// <summary>Tells an inspector to display a flags enum as a choice of one value.</summary>
public sealed class DisableEnumFlagsDrawerAttribute : InspectorAttribute;

/// <summary>
/// Tells an inspector to display a list of assets. Filters such as <see cref="Tags"/> determine which assets can be selected.
/// </summary>
public sealed class EnhancedAssetListAttribute : InspectorAttribute
{
    public string? AssetNamePrefix { get; set; }
    public bool AutoPopulate { get; set; }
    public string? CustomFilterMethod { get; set; }
    public string? LayerNames { get; set; }
    public string? Path { get; set; }
    public string? Tags { get; set; }
    public bool ShowInlineEditor { get; set; }
}

/// <summary>Tells an inspector to draw a box around the members of a group.</summary>
public abstract class BoxGroupAttribute(string groupName, bool showLabel, bool centerLabel, float order) : InspectorAttribute
{
    public string GroupName => groupName;
    public bool ShowLabel { get; set; } = showLabel;
    public bool CenterLabel { get; set; } = centerLabel;
    public float Order { get; set; } = order;
}

/// <summary>Tells an inspector to draw a box around the members of a group. The box can have a colour.</summary>
public sealed class EnhancedBoxGroupAttribute : BoxGroupAttribute
{
    public EnhancedBoxGroupAttribute(string group, float r, float g, float b, float a = 1, bool showLabel = true, bool centerLabel = false, float order = 0)
        : base(group, showLabel, centerLabel, order) => (DefaultColor, HasColorDefined) = (new(r, g, b, a), true);

    public EnhancedBoxGroupAttribute(string group, string color, bool showLabel = true, bool centerLabel = false, float order = 0)
        : base(group, showLabel, centerLabel, order) => Color = color;

    public EnhancedBoxGroupAttribute(string group, bool showLabel = true, bool centerLabel = false, float order = 0)
        : base(group, showLabel, centerLabel, order) { }

    public EnhancedBoxGroupAttribute() : this("_DefaultBoxGroup") { }

    public float SpaceBefore { get; set; }
    public float SpaceAfter { get; set; }
    public Color DefaultColor { get; set; }
    public ContentAlignment Alignment { get; set; }

    /// <summary>
    /// The colour of the box that the inspector draws around a group of members, or the name of a member that returns this colour.
    /// </summary>
    public string? Color { get; set => (field, HasColorDefined) = (value, true); }
    public bool HasColorDefined { get; private set; }
}

/// <summary>Tells an inspector to display a dictionary as a table with two columns.</summary>
public sealed class EnhancedDictionaryAttribute : InspectorAttribute
{
    public string KeyLabel { get; set; } = "Key";
    public string ValueLabel { get; set; } = "Value";
    public bool IsReadOnly { get; set; }
    public float KeyColumnWidth { get; set; } = 130;
    public string? OnTitleBarGUI { get; set; }
    public string? CustomKeyDrawer { get; set; }
    public string? CustomValueDrawer { get; set; }
    public bool Expanded { get; set => (field, ExpandedHasValue) = (value, true); }
    public bool ExpandedHasValue { get; private set; }
}

/// <summary>Tells an inspector to display the members of a group in a section that can be collapsed.</summary>
public abstract class FoldoutGroupAttribute(string groupName, bool expanded, float order) : InspectorAttribute
{
    public string GroupName => groupName;
    public bool Expanded { get; set; } = expanded;
    public float Order { get; set; } = order;
}

/// <summary>Tells an inspector to display the members of a group in a section that can be collapsed and can have a colour.</summary>
public sealed class EnhancedFoldoutGroupAttribute : FoldoutGroupAttribute
{
    public EnhancedFoldoutGroupAttribute(string group, float r, float g, float b, float a = 1, bool expanded = false, float order = 0)
        : base(group, expanded, order) => (DefaultColor, HasColorDefined) = (new(r, g, b, a), true);

    public EnhancedFoldoutGroupAttribute(string group, string getColor, bool expanded = false, float order = 0)
        : base(group, expanded, order) => Color = getColor;

    public EnhancedFoldoutGroupAttribute(string group, bool expanded = false, float order = 0) : base(group, expanded, order) { }

    public EnhancedFoldoutGroupAttribute() : this("_DefaultFoldoutGroup") { }

    public bool Bold { get; set; }
    public float SpaceBefore { get; set; }
    public float SpaceAfter { get; set; }
    public Color DefaultColor { get; set; }

    /// <summary>
    /// The colour of the section in which the inspector displays a group of members, or the name of a member that returns this colour.
    /// </summary>
    public string? Color { get; set => (field, HasColorDefined) = (value, true); }
    public bool HasColorDefined { get; private set; }
}

/// <summary>Tells an inspector to display the object to which the member refers, so that it can be edited in place.</summary>
public sealed class EnhancedInlineEditorAttribute : InspectorAttribute
{
    public bool Expanded { get; set => (field, HasDefinedExpanded) = (value, true); }
    public bool HasDefinedExpanded { get; private set; }
    public float MaxHeight { get; set; }
    public bool HideFrame { get; set; }
    public ObjectFieldVisibilityMode ObjectFieldVisibility { get; set; }
    public LabelVisibilityMode LabelVisibility { get; set; }
    public int ContentIndent { get; set; }
    public string? Condition { get; set; }
}

/// <summary>In the inspector, displays the members of an object that is neither a component nor an asset.</summary>
public sealed class EnhancedObjectDrawerAttribute(string? elementCondition = null) : InspectorAttribute
{
    public string? ElementCondition { get; set; } = elementCondition;
}

/// <summary>Lets the user of the inspector choose the member's value from a list.</summary>
/// <param name="valuesGetter">The name of the member that returns the values.</param>
public sealed class EnhancedValueDropdownAttribute(string valuesGetter) : InspectorAttribute
{
    public string ValuesGetter { get; set; } = valuesGetter;
    public int NumberOfItemsBeforeEnablingSearch { get; set; } = 10;
    public bool IsUniqueList { get; set; }
    public bool DrawDropdownForListElements { get; set; } = true;
    public bool DisableListAddButtonBehaviour { get; set; }
    public bool ExcludeExistingValuesInList { get; set; }
    public bool ExpandAllMenuItems { get; set; }
    public bool AppendNextDrawer { get; set; }
    public bool DisableGUIInAppendedDrawer { get; set; }
    public bool DoubleClickToConfirm { get; set; }
    public bool ConfirmSelection { get; set; }
    public bool FlattenTreeView { get; set; }
    public int DropdownWidth { get; set; }
    public int DropdownHeight { get; set; }
    public string? DropdownTitle { get; set; }
    public bool SortDropdownItems { get; set; }
    public bool DrawThumbnailIcon { get; set; }
    public DropdownChildrenDisplayType ChildrenDisplayType { get; set; }
    public bool CopyValues { get; set; } = true;
}

/// <summary>Lets a developer replace the object in this member with one of another class, in the inspector.</summary>
/// <param name="baseType">The base class of all selectable classes.</param>
public sealed class ExchangeableScriptTypeAttribute(Type baseType) : InspectorAttribute
{
    public Type BaseType { get; set; } = baseType;
    public string? OnBeforeScriptChanged { get; set; }
    public string? OnAfterScriptChanged { get; set; }
}

/// <summary>Sets the background colour of the member in the inspector.</summary>
public sealed class GUIBackgroundColorAttribute : InspectorAttribute
{
    public GUIBackgroundColorAttribute(float r, float g, float b, float a = 1) => Color = new(r, g, b, a);
    public GUIBackgroundColorAttribute(string getColor) => GetColor = getColor;

    public Color Color { get; set; }

    /// <summary>The name of the member that returns the background colour.</summary>
    public string? GetColor { get; set; }
}

/// <summary>The base class of <see cref="HideInFieldsOfTypeAttribute"/> and <see cref="ShowInFieldsOfTypeAttribute"/>.</summary>
public abstract class FieldsOfTypeAttribute(bool includeChildTypes, Type[] fieldTypes) : InspectorAttribute
{
    public Type[] FieldTypes { get; set; } = fieldTypes;
    public bool IncludeChildTypes { get; set; } = includeChildTypes;
}

/// <summary>
/// Hides the member of an object in the inspector if the object is stored in a field of one of the types <paramref name="fieldTypes"/>.
/// </summary>
public sealed class HideInFieldsOfTypeAttribute(bool includeChildTypes, params Type[] fieldTypes) : FieldsOfTypeAttribute(includeChildTypes, fieldTypes)
{
    public HideInFieldsOfTypeAttribute(params Type[] fieldTypes) : this(includeChildTypes: false, fieldTypes) { }
}

/// <summary>
/// Displays the member in the inspector only for objects that are stored in a field of one of the types <paramref name="fieldTypes"/>.
/// </summary>
public sealed class ShowInFieldsOfTypeAttribute(bool includeChildTypes, params Type[] fieldTypes) : FieldsOfTypeAttribute(includeChildTypes, fieldTypes)
{
    public ShowInFieldsOfTypeAttribute(params Type[] fieldTypes) : this(includeChildTypes: false, fieldTypes) { }
}

/// <summary>Tells an inspector to display a small button after the member.</summary>
/// <param name="action">The name of the method that the button calls.</param>
public sealed class InlineIconButtonAttribute(string iconName, string action, int width = 18, int height = 18, string tooltip = "") : InspectorAttribute
{
    public string Action { get; set; } = action;
    public string IconName { get; set; } = iconName;
    public string Tooltip { get; set; } = tooltip;
    public string? ShowIf { get; set; }
    public int Height { get; set; } = height;
    public int Width { get; set; } = width;
}

/// <summary>Lets the user of the inspector select one element of a list.</summary>
/// <param name="select">The name of the method that is called with the selected element.</param>
/// <param name="onReloadAction">What is selected when the list is displayed again.</param>
public sealed class ListItemSelectorAttribute(string select, SelectorReloadActionType onReloadAction = SelectorReloadActionType.SelectPreviouslySelected)
    : InspectorAttribute
{
    public string Select { get; set; } = select;
    public SelectorReloadActionType OnResetAction { get; set; } = onReloadAction;
}

/// <summary>Tells an inspector to display a dot for each character of the text.</summary>
public sealed class PasswordFieldAttribute : InspectorAttribute;

/// <summary>Lets the user of the inspector add and remove elements of a list, but not change them.</summary>
public sealed class ReadOnlyListElementsAttribute : InspectorAttribute;

/// <summary>Tells an inspector to display the text with the colours and styles that its rich-text tags describe.</summary>
public sealed class RichTextLabelAttribute : InspectorAttribute;

/// <summary>Lets the user of the inspector choose a scene. The path or name of the scene becomes the member's value.</summary>
public sealed class SceneReferenceAttribute(SceneReferenceType referenceType, bool onlyBuildScenes = false) : InspectorAttribute
{
    public SceneReferenceAttribute(bool onlyBuildScenes) : this(SceneReferenceType.Path, onlyBuildScenes) { }
    public SceneReferenceAttribute() : this(SceneReferenceType.Path) { }

    public SceneReferenceType ReferenceType { get; set; } = referenceType;
    public bool OnlyBuildScenes { get; set; } = onlyBuildScenes;
}

/// <summary>Tells an inspector to display a button that creates a new asset for the member.</summary>
public sealed class ShowCreateNewAttribute : InspectorAttribute
{
    public ShowCreateNewAttribute() { }

    public ShowCreateNewAttribute(string defaultPath, string getOverrideTypeFunc) =>
        (DefaultPath, GetOverrideTypeFunc) = (defaultPath, getOverrideTypeFunc);

    /// <summary>The class of the asset that the inspector creates for a member; null to use the class of the member.</summary>
    public Type? OverrideType { get; set; }
    public string? GetOverrideTypeFunc { get; set; }
    public string? DefaultPath { get; set; }
    public string? ShowIf { get; set; }
    public string? OnCreatedNew { get; set; }
}

/// <summary>Tells an inspector to display a button that opens the folder whose path is the member's value.</summary>
public sealed class ShowOpenInExplorerAttribute : InspectorAttribute
{
    public bool IsAbsolutePath { get; set; } = true;
}
