using System.Numerics;

namespace Engine;

/// <summary>
/// Places its children in a line. Their sizes grow from least to preferred by the share of room there is; what is left over goes to
/// flexible children by their share, or else the whole line is aligned.
/// </summary>
public abstract class LayoutGroup(int axis) : LayoutPart
{
    readonly record struct Member(SceneObject Child, SizeRequest Need);

    /// <summary>What holds along one axis, and what the children were last placed by.</summary>
    sealed class Line
    {
        public readonly List<Member> Members = [];
        public SizeRequest Need;
        public float Room;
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

    /// <summary>Where the children stand in room that none of them takes.</summary>
    public Vector2 ChildAlignment { get => _childAlignment; set => Change(ref _childAlignment, value); }

    /// <summary>Whether children get their size from here. Else they keep their own.</summary>
    public bool ChildControlWidth { get => _childControlWidth; set => Change(ref _childControlWidth, value); }
    public bool ChildControlHeight { get => _childControlHeight; set => Change(ref _childControlHeight, value); }

    /// <summary>Whether each child takes a share of what is left over.</summary>
    public bool ChildForceExpandWidth { get => _childForceExpandWidth; set => Change(ref _childForceExpandWidth, value); }
    public bool ChildForceExpandHeight { get => _childForceExpandHeight; set => Change(ref _childForceExpandHeight, value); }

    /// <summary>The last child comes first.</summary>
    public bool IsReversed { get => _isReversed; set => Change(ref _isReversed, value); }

    bool Controls(int axis) => axis == 0 ? _childControlWidth : _childControlHeight;
    bool Expands(int axis) => axis == 0 ? _childForceExpandWidth : _childForceExpandHeight;

    /// <summary>The padding before the first child, and that on both sides.</summary>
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
            var need = Layout.Measure(child, along, fits: !Controls(along));
            if (!Controls(along)) need = new(child.SizeDelta[along], child.SizeDelta[along], 0);
            if (Expands(along)) need = need with { Flexible = MathF.Max(need.Flexible, 1) };
            Remember(line, count++, new(child, need));
            total = along == axis ? total + need : total.Beside(need);
        }
        if (line.Members.Count > count)
        {
            line.Members.RemoveRange(count, line.Members.Count - count);
            line.IsStale = true;
        }
        float free = PaddingOf(along).Both + (along == axis ? _spacing * Math.Max(count - 1, 0) : 0);
        return line.Need = total + new SizeRequest(free, free, 0);
    }

    static void Remember(Line line, int index, Member member)
    {
        if (index < line.Members.Count && line.Members[index] == member) return;
        if (index < line.Members.Count) line.Members[index] = member;
        else line.Members.Add(member);
        line.IsStale = true;
    }

    /// <summary>Places the children where something changed since the last time; true when that was so.</summary>
    internal bool Place(int along)
    {
        var line = _lines[along];
        float room = Object.Size[along];
        if (!line.IsStale && line.Room == room) return false;
        (line.IsStale, line.Room) = (false, room);
        if (along == axis) PlaceAlong(line);
        else PlaceAcross(line, along);
        return true;
    }

    void PlaceAlong(Line line)
    {
        var (min, preferred, flexible) = line.Need;
        float grown = preferred > min ? Math.Clamp((line.Room - min) / (preferred - min), 0, 1) : 0;
        float left = MathF.Max(line.Room - preferred, 0), extra = flexible > 0 ? left / flexible : 0;
        float start = PaddingOf(axis).Before + (flexible > 0 ? 0 : left * AlignmentOf(axis));
        for (int i = 0; i < line.Members.Count; i++)
        {
            var (child, need) = line.Members[_isReversed ? line.Members.Count - 1 - i : i];
            float size = need.Min + (need.Preferred - need.Min) * grown + extra * need.Flexible;
            Place(child, axis, start, size);
            start += size + _spacing;
        }
    }

    void PlaceAcross(Line line, int across)
    {
        var (before, both) = PaddingOf(across);
        float room = line.Room - both;
        foreach (var (child, need) in line.Members)
        {
            float size = MathF.Max(need.Min, need.Flexible > 0 ? room : MathF.Min(room, need.Preferred));
            Place(child, across, before + (room - size) * AlignmentOf(across), size);
        }
    }

    /// <summary>From the left or the top, as the children are counted.</summary>
    float AlignmentOf(int along) => along == 0 ? _childAlignment.X : 1 - _childAlignment.Y;

    /// <param name="start">From the left or upper edge.</param>
    void Place(SceneObject child, int along, float start, float room)
    {
        float own = child.SizeDelta[along];
        if (Controls(along)) Layout.Pin(child, along, start, room);
        else Layout.Pin(child, along, start + (room - own) * AlignmentOf(along), own);
    }
}
