namespace Engine;

/// <summary>Something that is drawn in its object's area. Its mesh is built anew only when something changed.</summary>
public abstract class Graphic : Component
{
    static readonly List<IMeshModifier> NoModifiers = [];

    readonly Mesh _mesh = new();
    List<IMeshModifier> _modifiers = NoModifiers;
    Color _color = Color.White;
    Material? _material;
    Area _area;
    bool _stale = true;

    public Color Color { get => _color; set => Change(ref _color, value); }

    /// <summary>None means the usual one. Compared by identity.</summary>
    public Material? Material { get => _material; set => Change(ref _material, value); }

    /// <summary>Whether the pointer is stopped here.</summary>
    public bool CatchesPointer { get; set; } = true;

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

    internal void Draw(Frame frame)
    {
        var area = Object.Area;
        if (_stale || area != _area)
        {
            (_stale, _area) = (false, area);
            _mesh.Clear();
            Build(_mesh, area);
            _modifiers.Clear();
            Object.GetAll(_modifiers = _modifiers == NoModifiers ? [] : _modifiers);
            foreach (var modifier in _modifiers) modifier.Modify(_mesh);
        }
        frame.Draw(_mesh, Object.FlatMatrix);
    }
}

/// <summary>Changes the finished mesh of the graphic on its object.</summary>
public interface IMeshModifier
{
    void Modify(Mesh mesh);
}

/// <summary>Draws nothing but catches the pointer.</summary>
public sealed class PointerArea : Graphic
{
    protected override void Build(Mesh mesh, Area area) { }
}
