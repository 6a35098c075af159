using System.Numerics;

namespace Game;

public static class TransformUtils
{
    /// <summary>Sets the scale of an object and its parents to 1 where it is 0 or animated, so that the object can be measured.</summary>
    /// <param name="restore">Actions that restore the previous scales. The caller must call each of them, and dispose of the list.</param>
    /// <returns>Whether any scale was changed.</returns>
    public static bool EnsureNonZeroScale(this SceneObject sceneObject, out TempList<Action> restore)
    {
        restore = TempList<Action>.Rent();
        for (var at = sceneObject; at != null && (IsSqueezed(at.WorldScale) || at.GetComponentInParents<SlideInScale>() != null); at = at.Parent)
        {
            if (!IsSqueezed(at.LocalScale) && at.Get<SlideInScale>() == null) continue;
            var (squeezed, scale) = (at, at.LocalScale);
            restore.Add(() => squeezed.LocalScale = scale);
            at.LocalScale = Vector3.One;
        }
        return restore.Count > 0;
    }

    static bool IsSqueezed(Vector3 scale) => scale.X * scale.Y * scale.Z == 0;
}
