using System.Numerics;

namespace Framework;

/// <summary>Gives a model other places in pictures while it is merged, so that a shader can tell those apart that share a material.</summary>
public interface IMeshModification
{
    /// <param name="corners">Of the model, already where they belong in the merged one.</param>
    /// <param name="pivot">Where its origin lies there, seen from above.</param>
    void Apply(Span<ModelCorner> corners, Vector2 pivot);
}
