namespace Framework;

/// <summary>On a member of a component or data asset: tells an inspector how to show it. While the game runs it is plain data.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class InspectorAttribute : Attribute;

public enum ContentAlignment { Left, Center, Right }

public enum ObjectFieldVisibilityMode { Shown, Hidden, ShowIfNull }

public enum LabelVisibilityMode { ShowIfObjectFieldVisible, Shown, Hidden }

public enum DropdownChildrenDisplayType { HideChildren, ShowChildrenInFoldout, ShowChildrenInline }

public enum SelectorReloadActionType { None, SelectPreviouslySelected, SelectFirst, Clear }

public enum SceneReferenceType { Path, Name }

/// <summary>A strip of colour beside the member.</summary>
public sealed class ColoredRectAttribute : InspectorAttribute
{
    public enum DisplayMode { Left, Right, Top, Bottom }

    public ColoredRectAttribute(float r, float g, float b, float a) : this(new Color(r, g, b, a)) { }
    public ColoredRectAttribute(Color color) => Color = color;
    public ColoredRectAttribute(string getColor) => GetColor = getColor;

    public Color Color { get; set; }

    /// <summary>The member that gives the colour.</summary>
    public string? GetColor { get; set; }
    public DisplayMode Mode { get; set; } = DisplayMode.Top;
    public float Width { get; set; }
    public float Height { get; set; }
    public float SpaceBefore { get; set; }
    public float SpaceAfter { get; set; }
}

/// <summary>Shows flags as an ordinary choice.</summary>
public sealed class DisableEnumFlagsDrawerAttribute : InspectorAttribute;

/// <summary>A list of assets, with a choice of those that fit.</summary>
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

/// <summary>Members of the same group stand in one frame.</summary>
public abstract class BoxGroupAttribute(string groupName, bool showLabel, bool centerLabel, float order) : InspectorAttribute
{
    public string GroupName => groupName;
    public bool ShowLabel { get; set; } = showLabel;
    public bool CenterLabel { get; set; } = centerLabel;
    public float Order { get; set; } = order;
}

/// <summary>A frame that can have a colour.</summary>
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

    /// <summary>As text, or the member that gives it.</summary>
    public string? Color { get; set => (field, HasColorDefined) = (value, true); }
    public bool HasColorDefined { get; private set; }
}

/// <summary>A dictionary as a table with two columns.</summary>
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

/// <summary>Members of the same group can be folded away together.</summary>
public abstract class FoldoutGroupAttribute(string groupName, bool expanded, float order) : InspectorAttribute
{
    public string GroupName => groupName;
    public bool Expanded { get; set; } = expanded;
    public float Order { get; set; } = order;
}

/// <summary>Such a group that can have a colour.</summary>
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

    /// <summary>As text, or the member that gives it.</summary>
    public string? Color { get; set => (field, HasColorDefined) = (value, true); }
    public bool HasColorDefined { get; private set; }
}

/// <summary>What the member refers to can be changed in its place.</summary>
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

/// <summary>Shows the members of a plain object.</summary>
public sealed class EnhancedObjectDrawerAttribute(string? elementCondition = null) : InspectorAttribute
{
    /// <summary>The member that tells which elements are shown.</summary>
    public string? ElementCondition { get; set; } = elementCondition;
}

/// <summary>A choice among values.</summary>
/// <param name="valuesGetter">The member that gives them.</param>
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

/// <summary>The object can be exchanged for one of another class.</summary>
/// <param name="baseType">Which all of these classes have.</param>
public sealed class ExchangeableScriptTypeAttribute(Type baseType) : InspectorAttribute
{
    public Type BaseType { get; set; } = baseType;
    public string? OnBeforeScriptChanged { get; set; }
    public string? OnAfterScriptChanged { get; set; }
}

/// <summary>The colour behind the member.</summary>
public sealed class GUIBackgroundColorAttribute : InspectorAttribute
{
    public GUIBackgroundColorAttribute(float r, float g, float b, float a = 1) => Color = new(r, g, b, a);
    public GUIBackgroundColorAttribute(string getColor) => GetColor = getColor;

    public Color Color { get; set; }

    /// <summary>The member that gives the colour.</summary>
    public string? GetColor { get; set; }
}

/// <summary>Depends on the class of the member that the object stands in.</summary>
public abstract class FieldsOfTypeAttribute(bool includeChildTypes, Type[] fieldTypes) : InspectorAttribute
{
    public Type[] FieldTypes { get; set; } = fieldTypes;
    public bool IncludeChildTypes { get; set; } = includeChildTypes;
}

/// <summary>Not shown where the object stands in a member of these classes.</summary>
public sealed class HideInFieldsOfTypeAttribute(bool includeChildTypes, params Type[] fieldTypes) : FieldsOfTypeAttribute(includeChildTypes, fieldTypes)
{
    public HideInFieldsOfTypeAttribute(params Type[] fieldTypes) : this(includeChildTypes: false, fieldTypes) { }
}

/// <summary>Shown only where the object stands in a member of these classes.</summary>
public sealed class ShowInFieldsOfTypeAttribute(bool includeChildTypes, params Type[] fieldTypes) : FieldsOfTypeAttribute(includeChildTypes, fieldTypes)
{
    public ShowInFieldsOfTypeAttribute(params Type[] fieldTypes) : this(includeChildTypes: false, fieldTypes) { }
}

/// <summary>A small button behind the member.</summary>
/// <param name="action">The member that it calls.</param>
public sealed class InlineIconButtonAttribute(string iconName, string action, int width = 18, int height = 18, string tooltip = "") : InspectorAttribute
{
    public string Action { get; set; } = action;
    public string IconName { get; set; } = iconName;
    public string Tooltip { get; set; } = tooltip;
    public string? ShowIf { get; set; }
    public int Height { get; set; } = height;
    public int Width { get; set; } = width;
}

/// <summary>One element of the list can be chosen.</summary>
/// <param name="select">The member that hears of it.</param>
/// <param name="onReloadAction">What is chosen when the list is shown anew.</param>
public sealed class ListItemSelectorAttribute(string select, SelectorReloadActionType onReloadAction = SelectorReloadActionType.SelectPreviouslySelected)
    : InspectorAttribute
{
    public string Select { get; set; } = select;
    public SelectorReloadActionType OnResetAction { get; set; } = onReloadAction;
}

/// <summary>Shows dots for the letters.</summary>
public sealed class PasswordFieldAttribute : InspectorAttribute;

/// <summary>The list can grow and shrink, but its elements stay as they are.</summary>
public sealed class ReadOnlyListElementsAttribute : InspectorAttribute;

/// <summary>The text's tags are shown as what they mean.</summary>
public sealed class RichTextLabelAttribute : InspectorAttribute;

/// <summary>A text that names a scene.</summary>
public sealed class SceneReferenceAttribute(SceneReferenceType referenceType, bool onlyBuildScenes = false) : InspectorAttribute
{
    public SceneReferenceAttribute(bool onlyBuildScenes) : this(SceneReferenceType.Path, onlyBuildScenes) { }
    public SceneReferenceAttribute() : this(SceneReferenceType.Path) { }

    public SceneReferenceType ReferenceType { get; set; } = referenceType;
    public bool OnlyBuildScenes { get; set; } = onlyBuildScenes;
}

/// <summary>A button that makes a new asset for the member.</summary>
public sealed class ShowCreateNewAttribute : InspectorAttribute
{
    public ShowCreateNewAttribute() { }

    public ShowCreateNewAttribute(string defaultPath, string getOverrideTypeFunc) =>
        (DefaultPath, GetOverrideTypeFunc) = (defaultPath, getOverrideTypeFunc);

    /// <summary>Its class, when that is not the member's own.</summary>
    public Type? OverrideType { get; set; }
    public string? GetOverrideTypeFunc { get; set; }
    public string? DefaultPath { get; set; }
    public string? ShowIf { get; set; }
    public string? OnCreatedNew { get; set; }
}

/// <summary>A text that names a folder, with a button that opens it.</summary>
public sealed class ShowOpenInExplorerAttribute : InspectorAttribute
{
    public bool IsAbsolutePath { get; set; } = true;
}
