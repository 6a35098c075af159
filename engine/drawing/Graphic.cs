using System.Numerics;

namespace Engine;

/// <summary>
/// Something that is drawn in its object's area. Its mesh is built anew only when something changed: first what the graphic itself
/// makes, then what each <see cref="IMeshModifier"/> on the object does to it, in their order.
/// </summary>
public abstract class Graphic : Component
{
    readonly Mesh _mesh = new();
    Color _color = Color.White;
    Material? _material;
    bool _isAdditive, _stale = true;
    Area _area;

    public Color Color { get => _color; set => Change(ref _color, value); }

    /// <summary>None means the usual one. Compared by identity.</summary>
    public Material? Material { get => _material; set => Change(ref _material, value); }

    /// <summary>Adds its light to what lies below instead of covering it.</summary>
    public bool IsAdditive { get => _isAdditive; set => Change(ref _isAdditive, value); }

    /// <summary>Whether the pointer is stopped here.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>From the units of the mesh.</summary>
    internal virtual Matrix3x2 ToWorld => Object.FlatMatrix;

    /// <summary>In all of its object's area.</summary>
    internal virtual bool HidesAllBelow => false;

    /// <summary>Its quads, made anew whenever something has changed.</summary>
    internal Mesh Mesh
    {
        get
        {
            var area = Object.Area;
            if (_stale || area != _area) Renew(area);
            return _mesh;
        }
    }

    /// <summary>Fills the mesh with the quads of this graphic, in the object's own units.</summary>
    protected abstract void Build(Mesh mesh, Area area);

    /// <summary>Asks for a new mesh before the next drawing.</summary>
    public void Rebuild() => _stale = true;

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        _stale = true;
    }

    void Renew(Area area)
    {
        (_stale, _area) = (false, area); // first: what fails is not tried again in every frame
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

/// <summary>Draws nothing but catches the pointer.</summary>
public sealed class PointerArea : Graphic
{
    protected override void Build(Mesh mesh, Area area) { }
}
