namespace Engine;

/// <summary>Its children stand one below the other, the first at the top.</summary>
public class Column() : LayoutGroup(axis: 1);
