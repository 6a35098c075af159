using System.Numerics;

namespace Game;

public static class CanvasHelper
{
    /// <summary>Returns the world position at which the object would be if its outermost canvas lay exactly on the target canvas.</summary>
    public static Vector3 TransformPosition(SceneObject source, Canvas targetCanvas)
    {
        Canvas? root = null;
        for (var at = source; at != null; at = at.Parent) root = at.Get<Canvas>() ?? root;
        return root == null ? source.Position : TransformPosition(source.Position, root, targetCanvas);
    }

    /// <param name="position">A position in the world. The result is one, too.</param>
    public static Vector3 TransformPosition(Vector3 position, Canvas sourceCanvas, Canvas targetCanvas) =>
        targetCanvas.Object.ToWorld(sourceCanvas.Object.ToLocal(position));
}
