using System.Numerics;

namespace Engine;

/// <summary>A text in its object's area.</summary>
public sealed class Label : Graphic
{
    string _text = "";
    float _size = 30;

    public string Text { get => _text; set => Change(ref _text, value); }
    public float Size { get => _size; set => Change(ref _size, value); }

    /// <summary>What the text needs in one line, and how high it is at the object's width.</summary>
    public Vector2 PreferredSize => Vector2.Zero;

    protected override void Build(Mesh mesh, Area area) { }
}
