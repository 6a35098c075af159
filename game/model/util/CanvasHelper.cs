using System.Numerics;

namespace Game;

public static class CanvasHelper
{
    /// <summary>
    /// Returns the world position on the target canvas that corresponds to the object's position on its own outermost canvas.
    /// </summary>
    public static Vector3 TransformPosition(SceneObject source, Canvas targetCanvas)
    {
        Canvas? root = null;
        for (var at = source; at != null; at = at.Parent) root = at.Get<Canvas>() ?? root;
        return root == null ? source.Position : TransformPosition(source.Position, root, targetCanvas);
    }

    /// <summary>Returns the world position on the target canvas that corresponds to a world position on the source canvas.</summary>
    public static Vector3 TransformPosition(Vector3 position, Canvas sourceCanvas, Canvas targetCanvas) =>
        targetCanvas.Object.ToWorld(sourceCanvas.Object.ToLocal(position));
}
