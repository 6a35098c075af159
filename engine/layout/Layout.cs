using System.Numerics;

namespace Engine;

/// <summary>
/// Arranges objects in rows and columns, and fits objects to their contents. If something has changed, this happens before the next frame
/// is drawn.
/// </summary>
public static class Layout
{
    sealed class State
    {
        public readonly List<LayoutPart> Parts = [];
        public (int, int) Version;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    internal static List<LayoutPart> Parts => ThisRun.Value.Parts;

    /// <summary>
    /// Immediately updates the layout of an object and of all objects below it in the tree. Otherwise, this happens before the next frame
    /// is drawn.
    /// </summary>
    public static void Rebuild(SceneObject sceneObject)
    {
        if (!sceneObject.ActiveInHierarchy) return;
        SetStale(sceneObject);
        Update(sceneObject);
        UpdateInside(sceneObject);
    }

    internal static void Step()
    {
        var version = (Run.Current.TreeVersion, Run.Current.SizeVersion);
        if (version == ThisRun.Value.Version) return;
        ThisRun.Value.Version = version; // before the layout is updated, so that changes during the update cause another update in the next frame
        var parts = Parts;
        for (int i = 0; i < parts.Count; i++)
        {
            var sceneObject = parts[i].Object;
            if (sceneObject.Parent is { } parent && GroupOn(parent) is not null) continue; // skipped, because the group on the parent arranges this object
            try
            {
                if (Update(sceneObject)) UpdateInside(sceneObject);
            }
            catch (Exception e)
            {
                Run.Current.Report(e, parts[i], "layout");
            }
        }
    }

    static void SetStale(SceneObject sceneObject)
    {
        GroupOn(sceneObject)?.SetStale();
        for (int i = 0; i < sceneObject.ChildCount; i++) SetStale(sceneObject.Child(i));
    }

    /// <summary>Updates the layout of all objects below the given one in the tree, because the space for them may have changed.</summary>
    static void UpdateInside(SceneObject sceneObject)
    {
        bool arranges = GroupOn(sceneObject) is not null;
        for (int i = 0; i < sceneObject.ChildCount; i++)
        {
            var child = sceneObject.Child(i);
            if (!child.Active) continue;
            if (!arranges) Update(child);
            UpdateInside(child);
        }
    }

    /// <summary>
    /// Fits and arranges an object, first horizontally, because the height of a text depends on its width. Returns whether something has
    /// changed.
    /// </summary>
    static bool Update(SceneObject sceneObject)
    {
        var size = sceneObject.Size;
        bool placed = false;
        for (int axis = 0; axis < 2; axis++)
        {
            Measure(sceneObject, axis, fits: true);
            placed |= Arrange(sceneObject, axis);
        }
        return placed || sceneObject.Size != size;
    }

    static bool Arrange(SceneObject sceneObject, int axis)
    {
        if (GroupOn(sceneObject) is not { } group) return false;
        bool placed = group.Place(axis);
        for (int i = 0; i < sceneObject.ChildCount; i++) placed |= sceneObject.Child(i).Active && Arrange(sceneObject.Child(i), axis);
        return placed;
    }

    /// <summary>Returns the size that an object requests along one axis. The children of a row or column are measured first.</summary>
    /// <param name="fits">Whether a <see cref="SizeFitter"/> on the object may change the object's size.</param>
    internal static SizeRequest Measure(SceneObject sceneObject, int axis, bool fits)
    {
        var (min, preferred, flexible) = (0f, 0f, 0f);
        LayoutElement? element = null;
        SizeFitter? fitter = null;
        foreach (var component in sceneObject.Components)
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
            var size = sceneObject.SizeDelta;
            size[axis] += preferred - sceneObject.Size[axis];
            sceneObject.SizeDelta = size;
        }
        return new(min, preferred, flexible);
    }

    /// <summary>
    /// Sets the position and size of a child along one axis. <paramref name="start"/> is measured from the left or upper edge of the
    /// parent.
    /// </summary>
    internal static void Pin(SceneObject child, int axis, float start, float size)
    {
        child.AnchorMin = With(child.AnchorMin, axis, axis);
        child.AnchorMax = With(child.AnchorMax, axis, axis);
        child.SizeDelta = With(child.SizeDelta, axis, size);
        var position = child.AnchoredPosition;
        position[axis] = axis == 0 ? start + size * child.Pivot.X : size * (child.Pivot.Y - 1) - start;
        child.AnchoredPosition = position;
    }

    static Vector2 With(Vector2 vector, int axis, float value)
    {
        vector[axis] = value;
        return vector;
    }

    static LayoutGroup? GroupOn(SceneObject sceneObject) => sceneObject.Get<LayoutGroup>() is { IsActiveAndEnabled: true } group ? group : null;
}
