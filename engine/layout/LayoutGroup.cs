using System.Numerics;

namespace Engine;

/// <summary>
/// Arranges its children in a row or column. If there is too little space, all children shrink evenly from their preferred towards their
/// minimum sizes. Remaining space is given to the flexible children. If there are none, the space stays free, and
/// <see cref="ChildAlignment"/> determines on which side.
/// </summary>
public abstract class LayoutGroup(int axis) : LayoutPart
{
    readonly record struct Member(SceneObject Child, SizeRequest Request);

    /// <summary>The sizes that the children request along one axis, and the space for which they were arranged last.</summary>
    sealed class Line
    {
        public readonly List<Member> Members = [];
        public SizeRequest Request;
        public float Space;
        public bool IsStale = true;
    }

    readonly Line[] _lines = [new(), new()];
    Padding _padding;
    float _spacing;
    Vector2 _childAlignment = Anchor.TopLeft;
    bool _childControlWidth = true, _childControlHeight = true, _childForceExpandWidth = true, _childForceExpandHeight = true;
    bool _isReversed;

    public Padding Padding { get => _padding; set => Change(ref _padding, value); }
    public float Spacing { get => _spacing; set => Change(ref _spacing, value); }

    /// <summary>How the children are aligned if they do not fill the available space.</summary>
    public Vector2 ChildAlignment { get => _childAlignment; set => Change(ref _childAlignment, value); }

    /// <summary>Whether the group sets the width of its children. Otherwise they keep their own width.</summary>
    public bool ChildControlWidth { get => _childControlWidth; set => Change(ref _childControlWidth, value); }
    public bool ChildControlHeight { get => _childControlHeight; set => Change(ref _childControlHeight, value); }

    /// <summary>Whether each child gets a part of the remaining width, even if it is not flexible.</summary>
    public bool ChildForceExpandWidth { get => _childForceExpandWidth; set => Change(ref _childForceExpandWidth, value); }
    public bool ChildForceExpandHeight { get => _childForceExpandHeight; set => Change(ref _childForceExpandHeight, value); }

    /// <summary>Whether the children are arranged in reverse order, the last one first.</summary>
    public bool IsReversed { get => _isReversed; set => Change(ref _isReversed, value); }

    bool Controls(int axis) => axis == 0 ? _childControlWidth : _childControlHeight;
    bool Expands(int axis) => axis == 0 ? _childForceExpandWidth : _childForceExpandHeight;

    /// <summary>Returns the padding at the left or upper edge, and the sum of the padding at both edges of this axis.</summary>
    (float Before, float Both) PaddingOf(int axis) =>
        axis == 0 ? (_padding.Left, _padding.Left + _padding.Right) : (_padding.Top, _padding.Top + _padding.Bottom);

    void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        ObjectOrNull?.SizeChanged();
        SetStale();
    }

    internal void SetStale() => _lines[0].IsStale = _lines[1].IsStale = true;

    internal SizeRequest Measure(int along)
    {
        var line = _lines[along];
        var total = new SizeRequest();
        int count = 0;
        for (int i = 0; i < Object.ChildCount; i++)
        {
            var child = Object.Child(i);
            if (!child.Active || child.IsDestroyed) continue;
            var request = Layout.Measure(child, along, fits: !Controls(along));
            if (!Controls(along)) request = new(child.SizeDelta[along], child.SizeDelta[along], 0);
            if (Expands(along)) request = request with { Flexible = MathF.Max(request.Flexible, 1) };
            Store(line, count++, new(child, request));
            total = along == axis ? total + request : total.Max(request);
        }
        if (line.Members.Count > count)
        {
            line.Members.RemoveRange(count, line.Members.Count - count);
            line.IsStale = true;
        }
        float free = PaddingOf(along).Both + (along == axis ? _spacing * Math.Max(count - 1, 0) : 0);
        return line.Request = total + new SizeRequest(free, free, 0);
    }

    static void Store(Line line, int index, Member member)
    {
        if (index < line.Members.Count && line.Members[index] == member) return;
        if (index < line.Members.Count) line.Members[index] = member;
        else line.Members.Add(member);
        line.IsStale = true;
    }

    /// <summary>Arranges the children along one axis. Returns false if nothing has changed since the last call.</summary>
    internal bool Place(int along)
    {
        var line = _lines[along];
        float space = Object.Size[along];
        if (!line.IsStale && line.Space == space) return false;
        (line.IsStale, line.Space) = (false, space);
        if (along == axis) PlaceAlong(line);
        else PlaceAcross(line, along);
        return true;
    }

    void PlaceAlong(Line line)
    {
        var (min, preferred, flexible) = line.Request;
        float grown = preferred > min ? Math.Clamp((line.Space - min) / (preferred - min), 0, 1) : 0;
        float left = MathF.Max(line.Space - preferred, 0), extra = flexible > 0 ? left / flexible : 0;
        float start = PaddingOf(axis).Before + (flexible > 0 ? 0 : left * AlignmentOf(axis));
        for (int i = 0; i < line.Members.Count; i++)
        {
            var (child, request) = line.Members[_isReversed ? line.Members.Count - 1 - i : i];
            float size = request.Min + (request.Preferred - request.Min) * grown + extra * request.Flexible;
            Place(child, axis, start, size);
            start += size + _spacing;
        }
    }

    void PlaceAcross(Line line, int across)
    {
        var (before, both) = PaddingOf(across);
        float space = line.Space - both;
        foreach (var (child, request) in line.Members)
        {
            float size = MathF.Max(request.Min, request.Flexible > 0 ? space : MathF.Min(space, request.Preferred));
            Place(child, across, before + (space - size) * AlignmentOf(across), size);
        }
    }

    /// <summary>Returns the alignment along one axis, from 0 for left or top to 1 for right or bottom.</summary>
    float AlignmentOf(int along) => along == 0 ? _childAlignment.X : 1 - _childAlignment.Y;

    /// <param name="start">The distance between the child's space and the group's left edge, or its upper edge if <paramref name="along"/>
    /// is 1.</param>
    void Place(SceneObject child, int along, float start, float space)
    {
        float own = child.SizeDelta[along];
        if (Controls(along)) Layout.Pin(child, along, start, space);
        else Layout.Pin(child, along, start + (space - own) * AlignmentOf(along), own);
    }
}
