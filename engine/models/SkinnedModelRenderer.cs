using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Defines the appearance of a model that can be deformed: each vertex moves with one of the bones.</summary>
public sealed class SkinnedModelRenderer : ModelRenderer
{
    public required Model SharedModel { get; init; }

    /// <summary>
    /// The objects that move the model's vertices. They must be below this object in the tree. While all of them have the same position,
    /// rotation and scale as this object, the model has its original shape.
    /// </summary>
    public List<SceneObject> Bones { get; } = [];

    /// <summary>Replaces the content of the given model with the present, deformed shape of the <see cref="SharedModel"/>.</summary>
    public void Bake(Model shape)
    {
        shape.Clear();
        shape.Add(SharedModel, Matrix4x4.Identity);
        var (bone, pose) = (-1, Matrix4x4.Identity);
        foreach (ref var corner in CollectionsMarshal.AsSpan(shape.Vertices))
        {
            if (corner.Bone != bone) pose = Bones[bone = corner.Bone].MatrixTo(Object); // most vertices have the same bone as the one before
            corner.Position = Vector3.Transform(corner.Position, pose);
            corner.Normal = Vector3.TransformNormal(corner.Normal, pose);
        }
    }
}
