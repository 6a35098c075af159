using System.Numerics;

namespace Game;

public static class CanvasHelper
{
    /// <summary>Converts the world position of an object from its outermost canvas to the target canvas.</summary>
    public static Vector3 TransformPosition(SceneObject source, Canvas targetCanvas)
    {
        Canvas? root = null;
        for (var at = source; at != null; at = at.Parent) root = at.Get<Canvas>() ?? root;
        return root == null ? source.Position : TransformPosition(source.Position, root, targetCanvas);
    }

    /// <summary>Converts a world position on one canvas to the corresponding world position on another canvas.</summary>
    public static Vector3 TransformPosition(Vector3 position, Canvas sourceCanvas, Canvas targetCanvas) =>
        targetCanvas.Object.ToWorld(sourceCanvas.Object.ToLocal(position));
}
