namespace Engine;

/// <summary>Arranges its children from top to bottom.</summary>
public class Column() : LayoutGroup(axis: 1);
