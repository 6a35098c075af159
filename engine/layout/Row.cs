namespace Engine;

/// <summary>Arranges its children from left to right.</summary>
public class Row() : LayoutGroup(axis: 0);
