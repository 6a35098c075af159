using System.Numerics;

namespace Engine;

/// <summary>
/// The position and size of an object. <see cref="Rect"/>, <see cref="LocalRotation"/> and <see cref="LocalScale"/> are stored as they were
/// set. <see cref="Size"/> and the position in the world are calculated from them when they are read, so that they are always up to date.
/// </summary>
public sealed partial class SceneObject
{
    Vector2 _anchorMin, _anchorMax, _pivot, _sizeDelta, _size;
    Vector3 _anchoredPosition, _localScale = Vector3.One;
    Quaternion _localRotation = Quaternion.Identity;
    Matrix4x4 _toWorld = Matrix4x4.Identity;
    bool _stale = true, _moved = true, _fillsScreen;

    /// <summary>
    /// Whether the object covers the whole screen, even if its parent does not. Scaling the object then changes the size of its content,
    /// but not the covered area.
    /// </summary>
    internal bool FillsScreen
    {
        get => _fillsScreen;
        set => Set(ref _fillsScreen, value);
    }

    public Rect Rect
    {
        get => new(_anchorMin, _anchorMax, _pivot, new(_anchoredPosition.X, _anchoredPosition.Y), _sizeDelta);
        set
        {
            if ((_anchorMin, _anchorMax, _sizeDelta) != (value.AnchorMin, value.AnchorMax, value.Size)) SizeChanged();
            (_anchorMin, _anchorMax, _pivot, _sizeDelta) = (value.AnchorMin, value.AnchorMax, value.Pivot, value.Size);
            _anchoredPosition = new(value.Position, _anchoredPosition.Z);
            PlacementChanged();
        }
    }

    public Vector2 AnchorMin { get => _anchorMin; set => SetSize(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => SetSize(ref _anchorMax, value); }
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }
    public Vector3 AnchoredPosition { get => _anchoredPosition; set => Set(ref _anchoredPosition, value); }
    public Vector2 SizeDelta { get => _sizeDelta; set => SetSize(ref _sizeDelta, value); }
    public Quaternion LocalRotation { get => _localRotation; set => Set(ref _localRotation, value); }
    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_fillsScreen && value != _localScale) SizeChanged();
            Set(ref _localScale, value);
        }
    }

    /// <summary>The local rotation as angles in degrees, which are applied about the z axis first, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.Of(_localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>
    /// The offset of the object's lower left corner from <see cref="AnchorMin"/>. Setting the offset changes size and position of the
    /// object.
    /// </summary>
    public Vector2 OffsetMin
    {
        get => Flat(_anchoredPosition) - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>
    /// The offset of the object's upper right corner from <see cref="AnchorMax"/>. Setting the offset changes size and position of the
    /// object.
    /// </summary>
    public Vector2 OffsetMax
    {
        get => Flat(_anchoredPosition) + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The position of the object's pivot, measured from the pivot of its parent.</summary>
    public Vector3 LocalPosition
    {
        get => _anchoredPosition + new Vector3(AnchorPoint, 0);
        set => AnchoredPosition = value - new Vector3(AnchorPoint, 0);
    }

    public Vector2 Size
    {
        get
        {
            Update();
            return _size;
        }
    }

    /// <summary>The rectangle of the object in its local coordinates, with the pivot at (0, 0).</summary>
    public Area Area
    {
        get
        {
            var size = Size;
            return Area.At(-size.X * _pivot.X, -size.Y * _pivot.Y, size.X, size.Y);
        }
    }

    public Vector3 Position
    {
        get => ToWorldMatrix.Translation;
        set => LocalPosition = PlacementParent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => PlacementParent is { } parent ? parent.Rotation * _localRotation : _localRotation;
        set => LocalRotation = PlacementParent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 WorldScale
    {
        get => PlacementParent is { } parent ? parent.WorldScale * _localScale : _localScale;
        private set => LocalScale = PlacementParent is { } parent ? Divide(value, parent.WorldScale) : value;
    }

    /// <summary>
    /// Becomes true whenever the object's position, rotation, scale or size in the world changes, also because of a parent. Stays true
    /// until other code sets it to false.
    /// </summary>
    public bool Moved
    {
        get => _moved;
        set
        {
            Update(); // also updates the parents; otherwise, Moved might stay false when a parent moves again
            _moved = value;
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, ToWorldMatrix);

    /// <summary>
    /// Converts a point of the world to the object's local coordinates. The z coordinate is only shifted, not scaled or rotated. Returns
    /// (0, 0, 0) for all points if the object is scaled to 0 or turned edge-on.
    /// </summary>
    public Vector3 ToLocal(Vector3 point)
    {
        var matrix = ToWorldMatrix;
        if (!Matrix3x2.Invert(Flat(matrix), out var toLocal)) return Vector3.Zero;
        return new Vector3(Vector2.Transform(Flat(point), toLocal), point.Z - matrix.Translation.Z);
    }

    /// <summary>
    /// Returns the matrix from the object's local coordinates to those of <paramref name="above"/>, an object above it in the tree. If that
    /// is null, returns the matrix to world coordinates. Also works for objects that are scaled to 0.
    /// </summary>
    public Matrix4x4 MatrixTo(SceneObject? above)
    {
        if (above is null) return ToWorldMatrix;
        var matrix = Matrix4x4.Identity;
        for (var sceneObject = this; sceneObject is not null && !ReferenceEquals(sceneObject, above); sceneObject = sceneObject.Parent)
            matrix *= sceneObject.ToParentMatrix;
        return matrix;
    }

    /// <summary>
    /// Whether a point of the world lies in the rectangle of this object. Always false if the width, height or scale is 0.
    /// </summary>
    internal bool Covers(Vector2 point) =>
        Matrix3x2.Invert(FlatMatrix, out var toLocal) && Area.Contains(Vector2.Transform(point, toLocal));

    internal Matrix4x4 ToWorldMatrix
    {
        get
        {
            Update();
            return _toWorld;
        }
    }

    /// <summary>The matrix from the object's local coordinates to world coordinates, without the z axis.</summary>
    internal Matrix3x2 FlatMatrix => Flat(ToWorldMatrix);

    static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
    static Vector2 Flat(Vector3 v) => new(v.X, v.Y);

    static Vector3 Divide(Vector3 a, Vector3 b) => new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    /// <summary>The object to which position and size are relative. Null for the screen, whose centre is the origin of the world.</summary>
    SceneObject? PlacementParent => _fillsScreen ? null : Parent;

    Area ParentArea
    {
        get
        {
            if (PlacementParent is { } parent) return parent.Area;
            var size = Screen.Size;
            if (_fillsScreen && _localScale.X * _localScale.Y != 0) size /= Flat(_localScale);
            return Area.At(-size.X / 2, -size.Y / 2, size.X, size.Y);
        }
    }

    /// <summary>The position of the pivot if <see cref="AnchoredPosition"/> is 0, measured from the pivot of the parent.</summary>
    Vector2 AnchorPoint
    {
        get
        {
            var area = ParentArea;
            return area.BottomLeft + area.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        }
    }

    Matrix4x4 ToParentMatrix =>
        Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation) * Matrix4x4.CreateTranslation(LocalPosition);

    void SetOffsets(Vector2 min, Vector2 max)
    {
        if (_sizeDelta != max - min) SizeChanged();
        _sizeDelta = max - min;
        _anchoredPosition = new Vector3(min + _sizeDelta * _pivot, _anchoredPosition.Z);
        PlacementChanged();
    }

    void SetSize(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        SizeChanged();
        Set(ref field, value);
    }

    /// <summary>
    /// Makes rows and columns measure their children again. Does nothing outside of a scene, because adding an object to a scene has the
    /// same effect.
    /// </summary>
    internal void SizeChanged()
    {
        if (Scene is not null) Run.Current.SizeVersion++;
    }

    void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        PlacementChanged();
    }

    /// <summary>
    /// Marks the calculated position and size of this object, and of all objects below it in the tree, as outdated. Does nothing if this
    /// object is outdated already, because the objects below it are then outdated, too.
    /// </summary>
    internal void PlacementChanged()
    {
        if (_stale && _moved) return;
        _stale = _moved = true;
        for (int i = 0; i < ChildCount; i++) _children![i].PlacementChanged();
    }

    void Update()
    {
        if (!_stale) return;
        var area = ParentArea;
        _size = area.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        _toWorld = ToParentMatrix;
        if (Parent is not null)
        {
            // The parent's matrix is read even if this object fills the screen, because this also updates the parent. If the parent stayed
            // outdated, PlacementChanged would no longer reach this object.
            var above = Parent.ToWorldMatrix;
            if (!_fillsScreen) _toWorld *= above;
        }
        _stale = false;
    }
}
