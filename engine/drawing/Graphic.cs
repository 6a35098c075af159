using System.Numerics;

namespace Engine;

/// <summary>
/// The base class of components that draw something, such as an image or a text. After a change, <see cref="Build"/> creates the mesh
/// again. Then each enabled <see cref="IMeshModifier"/> on the object can change the mesh, in the order of the object's components.
/// </summary>
public abstract class Graphic : Component
{
    readonly Mesh _mesh = new();
    Color _color = Color.White;
    Material? _material;
    bool _isAdditive, _stale = true;
    Area _area;

    public Color Color { get => _color; set => Change(ref _color, value); }

    /// <summary>
    /// The material to draw with; null for the default one of this kind of graphic. Some graphics ignore this property, such as
    /// three-dimensional models.
    /// </summary>
    public Material? Material { get => _material; set => Change(ref _material, value); }

    /// <summary>
    /// Whether to add the colours of the graphic to those below it instead of covering them. Some graphics ignore this property, such as
    /// three-dimensional models.
    /// </summary>
    public bool IsAdditive { get => _isAdditive; set => Change(ref _isAdditive, value); }

    /// <summary>Whether the graphic catches the pointer. Clicks then do not reach the objects behind it, except for its parents.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>Converts positions in the mesh to positions in the world.</summary>
    internal virtual Matrix3x2 ToWorld => Object.FlatMatrix;

    /// <summary>Whether the graphic hides everything behind its object's area, because no part of it is transparent.</summary>
    internal virtual bool HidesAllBelow => false;

    /// <summary>The quads of the graphic. If something has changed, they are rebuilt when this property is read.</summary>
    internal Mesh Mesh
    {
        get
        {
            var area = Object.Area;
            if (_stale || area != _area) UpdateMesh(area);
            return _mesh;
        }
    }

    /// <summary>
    /// Adds the quads of the graphic to an empty mesh, in the coordinates of the graphic's object unless <see cref="ToWorld"/> is
    /// overridden.
    /// </summary>
    protected abstract void Build(Mesh mesh, Area area);

    /// <summary>Makes the graphic rebuild its mesh before it is drawn again.</summary>
    public void Rebuild() => _stale = true;

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        _stale = true;
    }

    void UpdateMesh(Area area)
    {
        (_stale, _area) = (false, area); // before the mesh is built, so that an error in Build does not occur again in every frame
        _mesh.Clear();
        try
        {
            Build(_mesh, area);
            MeshVertex.Modify(_mesh, Object);
        }
        catch
        {
            _mesh.Clear();
            throw;
        }
    }
}

/// <summary>An invisible graphic that catches the pointer.</summary>
public sealed class PointerArea : Graphic
{
    protected override void Build(Mesh mesh, Area area) { }
}
