using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A model that bends: each of its corners goes where its bone goes.</summary>
public sealed class SkinnedModelRenderer : ModelRenderer
{
    public required Model SharedModel { get; init; }

    /// <summary>They hang below this object. As long as they all stand in its middle the model has its own shape.</summary>
    public List<SceneObject> Bones { get; } = [];

    /// <summary>Fills a model with the shape of this moment.</summary>
    public void Bake(Model shape)
    {
        shape.Clear();
        shape.Add(SharedModel, Matrix4x4.Identity);
        var (bone, pose) = (-1, Matrix4x4.Identity);
        foreach (ref var corner in CollectionsMarshal.AsSpan(shape.Vertices))
        {
            if (corner.Bone != bone) pose = Bones[bone = corner.Bone].MatrixTo(Object); // most follow one of the same
            corner.Position = Vector3.Transform(corner.Position, pose);
            corner.Normal = Vector3.TransformNormal(corner.Normal, pose);
        }
    }
}
