using System.Numerics;

namespace Game;

public static class TransformUtils
{
    /// <summary>
    /// Gives everything that is squeezed to nothing or still slides in, from a place upwards, its full size, so that the place can be measured.
    /// </summary>
    /// <param name="restore">Each call puts one scale back. The list is returned by whoever has asked.</param>
    /// <returns>Whether anything was.</returns>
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
