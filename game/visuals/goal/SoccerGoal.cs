using System.Numerics;

namespace Game;

/// <summary>The room between eight corners, as it is drawn. Left and right are the keeper's: he stands in it and looks out.</summary>
public sealed record Box(
    Vector2 FrontBottomLeft, Vector2 FrontBottomRight, Vector2 FrontTopLeft, Vector2 FrontTopRight,
    Vector2 BackBottomLeft, Vector2 BackBottomRight, Vector2 BackTopLeft, Vector2 BackTopRight)
{
    /// <param name="at">Shares of the way from left to right, from the ground up and from the back to the front.</param>
    public Vector2 GetPoint(Vector3 at)
    {
        at = Vector3.Clamp(at, Vector3.Zero, Vector3.One);
        var front = Wall(FrontBottomLeft, FrontBottomRight, FrontTopLeft, FrontTopRight);
        return Vector2.Lerp(Wall(BackBottomLeft, BackBottomRight, BackTopLeft, BackTopRight), front, at.Z);

        Vector2 Wall(Vector2 bottomLeft, Vector2 bottomRight, Vector2 topLeft, Vector2 topRight) =>
            Vector2.Lerp(Vector2.Lerp(bottomLeft, bottomRight, at.X), Vector2.Lerp(topLeft, topRight, at.X), at.Y);
    }
}

/// <param name="GroundCoordinates">Below the place that the ball hits.</param>
/// <param name="BounceCoordinates">Where it comes to lie.</param>
/// <param name="VerticalOffset">How high above the ground it hits.</param>
public readonly record struct ShotTarget(Vector2 GroundCoordinates, Vector2 BounceCoordinates, float VerticalOffset, bool IsBarHit);

/// <summary>Chooses where balls go.</summary>
public sealed class SoccerGoal(Box extents)
{
    /// <param name="ProjectionDelegate">Brings any point of the goal to the part that is hit.</param>
    /// <param name="ProbabilityWeight">How often that is, beside the others.</param>
    public sealed record ProjectionWithProbability(Func<Vector3, Vector3> ProjectionDelegate, int ProbabilityWeight, bool IsBarHit = false) : IWeightedItem
    {
        float IWeightedItem.Weight => ProbabilityWeight;
    }

    public Box Extents => extents;

    public IReadOnlyList<ProjectionWithProbability> AvailableProjections { get; init; } =
        [new(ProjectBack, 50), new(ProjectLeft, 10), new(ProjectBar, 5, IsBarHit: true)];

    public static Vector3 ProjectBack(Vector3 point) => point with { Z = 0 };
    public static Vector3 ProjectLeft(Vector3 point) => point with { X = 0 };
    public static Vector3 ProjectTop(Vector3 point) => point with { Y = 1 };
    public static Vector3 ProjectBar(Vector3 point) => point with { Y = 1, Z = 1 };
    public static Vector3 ProjectGround(Vector3 point) => point with { Y = 0 };

    public ProjectionWithProbability GetRandomProjection() => RandomHelper.RandomWeightedItem(AvailableProjections)!;

    public ShotTarget GetRandomTarget()
    {
        var point = new Vector3(Chance.Range(0f, 1f), Chance.Range(0f, 1f), Chance.Range(0f, 1f));
        var projection = GetRandomProjection();
        point = projection.ProjectionDelegate(point);
        Vector2 hit = extents.GetPoint(point), ground = extents.GetPoint(ProjectGround(point));
        var bounce = extents.GetPoint(new(Chance.Range(0, point.X), 0, Chance.Range(0f, 1f)));
        return new(ground, bounce, hit.Y - ground.Y, projection.IsBarHit);
    }
}
