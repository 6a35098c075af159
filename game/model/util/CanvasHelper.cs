using System.Numerics;

namespace Game;

public static class CanvasHelper
{
    /// <summary>Where a thing would be if its outermost canvas lay just as the other one does.</summary>
    public static Vector3 TransformPosition(SceneObject source, Canvas targetCanvas)
    {
        Canvas? root = null;
        for (var at = source; at != null; at = at.Parent) root = at.Get<Canvas>() ?? root;
        return root == null ? source.Position : TransformPosition(source.Position, root, targetCanvas);
    }

    /// <param name="position">In the world, as the result is.</param>
    public static Vector3 TransformPosition(Vector3 position, Canvas sourceCanvas, Canvas targetCanvas) =>
        targetCanvas.Object.ToWorld(sourceCanvas.Object.ToLocal(position));
}
