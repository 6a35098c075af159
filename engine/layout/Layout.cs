using System.Numerics;

namespace Engine;

/// <summary>Rows, columns and fitted sizes, brought up to date before each drawing where something changed.</summary>
public static class Layout
{
    sealed class State
    {
        public readonly List<LayoutPart> Parts = [];
        public (int, int) Version;
    }

    static readonly PerRun<State> Here = new(() => new());

    internal static List<LayoutPart> Parts => Here.Value.Parts;

    /// <summary>At once, for an object and all below it.</summary>
    public static void Rebuild(SceneObject place)
    {
        if (!place.ActiveInHierarchy) return;
        SetStale(place);
        Update(place);
        UpdateInside(place);
    }

    internal static void Step()
    {
        var version = (Run.Current.TreeVersion, Run.Current.SizeVersion);
        if (version == Here.Value.Version) return;
        Here.Value.Version = version; // what changes from here on is looked at in the next frame
        var parts = Parts;
        for (int i = 0; i < parts.Count; i++)
        {
            var place = parts[i].Object;
            if (place.Parent is { } parent && GroupOn(parent) is not null) continue; // that group sees to it
            try
            {
                if (Update(place)) UpdateInside(place);
            }
            catch (Exception e)
            {
                Run.Current.Report(e, parts[i], "layout");
            }
        }
    }

    static void SetStale(SceneObject place)
    {
        GroupOn(place)?.SetStale();
        for (int i = 0; i < place.ChildCount; i++) SetStale(place.Child(i));
    }

    /// <summary>What stands somewhere below, since the room for it may have changed.</summary>
    static void UpdateInside(SceneObject place)
    {
        bool arranges = GroupOn(place) is not null;
        for (int i = 0; i < place.ChildCount; i++)
        {
            var child = place.Child(i);
            if (!child.Active) continue;
            if (!arranges) Update(child);
            UpdateInside(child);
        }
    }

    /// <summary>Widths come first: the height of a text follows from its width. True when something changed.</summary>
    static bool Update(SceneObject place)
    {
        var size = place.Size;
        bool placed = false;
        for (int axis = 0; axis < 2; axis++)
        {
            Measure(place, axis, fits: true);
            placed |= Arrange(place, axis);
        }
        return placed || place.Size != size;
    }

    static bool Arrange(SceneObject place, int axis)
    {
        if (GroupOn(place) is not { } group) return false;
        bool placed = group.Place(axis);
        for (int i = 0; i < place.ChildCount; i++) placed |= place.Child(i).Active && Arrange(place.Child(i), axis);
        return placed;
    }

    /// <summary>Asks the inner ones first.</summary>
    /// <param name="fits">Whether a fitter on the object may set its size.</param>
    internal static RoomNeed Measure(SceneObject place, int axis, bool fits)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        LayoutElement? element = null;
        SizeFitter? fitter = null;
        foreach (var component in place.Components)
        {
            if (!component.IsActiveAndEnabled) continue;
            if (component is LayoutGroup group) (min, preferred, flexible) = group.Measure(axis);
            else if (component is Label label) preferred = label.PreferredSize[axis];
            else if (component is LayoutElement) element = (LayoutElement)component;
            else if (component is SizeFitter) fitter = (SizeFitter)component;
        }
        if (element is not null)
        {
            if (element.MinSize[axis] >= 0) min = element.MinSize[axis];
            if (element.PreferredSize[axis] >= 0) preferred = element.PreferredSize[axis];
            if (element.FlexibleSize[axis] >= 0) flexible = element.FlexibleSize[axis];
        }
        preferred = MathF.Max(min, preferred);
        if (fits && fitter is not null && fitter.Fits(axis))
        {
            var size = place.SizeDelta;
            size[axis] += preferred - place.Size[axis];
            place.SizeDelta = size;
        }
        return new(min, preferred, flexible);
    }

    /// <summary>Gives a child its place and size along one axis, from the left or upper edge of its parent.</summary>
    internal static void Pin(SceneObject child, int axis, float start, float size)
    {
        child.AnchorMin = With(child.AnchorMin, axis, axis);
        child.AnchorMax = With(child.AnchorMax, axis, axis);
        child.SizeDelta = With(child.SizeDelta, axis, size);
        var place = child.AnchoredPosition;
        place[axis] = axis == 0 ? start + size * child.Pivot.X : size * (child.Pivot.Y - 1) - start;
        child.AnchoredPosition = place;
    }

    static Vector2 With(Vector2 vector, int axis, float value)
    {
        vector[axis] = value;
        return vector;
    }

    static LayoutGroup? GroupOn(SceneObject place) => place.Get<LayoutGroup>() is { IsActiveAndEnabled: true } group ? group : null;
}
