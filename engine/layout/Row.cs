namespace Engine;

/// <summary>Its children stand side by side, the first on the left.</summary>
public class Row() : LayoutGroup(axis: 0);
