using System.Numerics;

namespace Engine;

/// <summary>
/// Where an object lies. Anchors, pivot, position, size, turn and scale are kept as they are set; all else follows from them
/// when it is read, so that it is right at any moment.
/// </summary>
public sealed partial class SceneObject
{
    Vector2 _anchorMin, _anchorMax, _pivot, _sizeDelta, _size;
    Vector3 _anchoredPosition, _localScale = Vector3.One;
    Quaternion _localRotation = Quaternion.Identity;
    Matrix4x4 _toWorld = Matrix4x4.Identity;
    bool _stale = true, _moved = true, _fillsScreen;

    /// <summary>Lies over the whole screen, whatever its parent's place. Its scale only changes the size of its units.</summary>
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

    /// <summary>Degrees, turned about z, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.Of(_localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>From the anchors' lower left corner to the own one. Setting it changes size and position.</summary>
    public Vector2 OffsetMin
    {
        get => Flat(_anchoredPosition) - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the anchors' upper right corner to the own one.</summary>
    public Vector2 OffsetMax
    {
        get => Flat(_anchoredPosition) + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>From the parent's pivot to the own one.</summary>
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

    /// <summary>The own rectangle, its pivot at 0, 0.</summary>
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
        set => LocalPosition = Ground is { } ground ? ground.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Ground is { } ground ? ground.Rotation * _localRotation : _localRotation;
        set => LocalRotation = Ground is { } ground ? Quaternion.Inverse(ground.Rotation) * value : value;
    }

    public Vector3 WorldScale
    {
        get => Ground is { } ground ? ground.WorldScale * _localScale : _localScale;
        private set => LocalScale = Ground is { } ground ? Divide(value, ground.WorldScale) : value;
    }

    /// <summary>Raised whenever the place in the world changes, for whatever reason, until someone lowers it.</summary>
    public bool Moved
    {
        get => _moved;
        set
        {
            Update(); // a stale object does not hear of further changes above it
            _moved = value;
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, ToWorldMatrix);

    /// <summary>Depth passes through. An object without width or height has all points in its pivot.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        var matrix = ToWorldMatrix;
        if (!Matrix3x2.Invert(Flat(matrix), out var toLocal)) return Vector3.Zero;
        return new Vector3(Vector2.Transform(Flat(point), toLocal), point.Z - matrix.Translation.Z);
    }

    /// <summary>
    /// From own units to those of an object above, or of the world. It needs no way back, which there is none from what is squeezed flat.
    /// </summary>
    public Matrix4x4 MatrixTo(SceneObject? above)
    {
        if (above is null) return ToWorldMatrix;
        var matrix = Matrix4x4.Identity;
        for (var sceneObject = this; sceneObject is not null && !ReferenceEquals(sceneObject, above); sceneObject = sceneObject.Parent)
            matrix *= sceneObject.ToParentMatrix;
        return matrix;
    }

    /// <summary>Whether a point of the world lies in the own rectangle. An object without width or height covers none.</summary>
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

    /// <summary>From own units to the world, as drawn: turned objects are flat.</summary>
    internal Matrix3x2 FlatMatrix => Flat(ToWorldMatrix);

    static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
    static Vector2 Flat(Vector3 v) => new(v.X, v.Y);

    static Vector3 Divide(Vector3 a, Vector3 b) => new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    /// <summary>What the placement counts from. Without it that is the screen, whose middle is the middle of the world.</summary>
    SceneObject? Ground => _fillsScreen ? null : Parent;

    Area ParentArea
    {
        get
        {
            if (Ground is { } ground) return ground.Area;
            var size = Screen.Size;
            if (_fillsScreen && _localScale.X * _localScale.Y != 0) size /= Flat(_localScale);
            return Area.At(-size.X / 2, -size.Y / 2, size.X, size.Y);
        }
    }

    /// <summary>Where the pivot lies at an anchored position of 0, from the parent's pivot.</summary>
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

    /// <summary>Rows and columns have to measure again. For a tree that is not in the game yet, its coming tells them.</summary>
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

    /// <summary>Marks all below too. Below a stale object all is stale already.</summary>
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
            var above = Parent.ToWorldMatrix; // also asked for in vain: a stale parent would not pass changes on
            if (!_fillsScreen) _toWorld *= above;
        }
        _stale = false;
    }
}
