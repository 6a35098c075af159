using System.Numerics;

namespace Game;

/// <summary>
/// The eight corners of the goal as it is drawn. Left and right are as seen by the goalkeeper, who looks out of the goal.
/// </summary>
public sealed record Box(
    Vector2 FrontBottomLeft, Vector2 FrontBottomRight, Vector2 FrontTopLeft, Vector2 FrontTopRight,
    Vector2 BackBottomLeft, Vector2 BackBottomRight, Vector2 BackTopLeft, Vector2 BackTopRight)
{
    /// <param name="position">A position in the football goal, from 0 to 1 on each axis: X from left to right, Y from the ground up, Z from
    /// the back to the front.</param>
    public Vector2 GetPoint(Vector3 position)
    {
        position = Vector3.Clamp(position, Vector3.Zero, Vector3.One);
        var front = Wall(FrontBottomLeft, FrontBottomRight, FrontTopLeft, FrontTopRight);
        return Vector2.Lerp(Wall(BackBottomLeft, BackBottomRight, BackTopLeft, BackTopRight), front, position.Z);

        Vector2 Wall(Vector2 bottomLeft, Vector2 bottomRight, Vector2 topLeft, Vector2 topRight) =>
            Vector2.Lerp(Vector2.Lerp(bottomLeft, bottomRight, position.X), Vector2.Lerp(topLeft, topRight, position.X), position.Y);
    }
}

/// <param name="GroundCoordinates">The point on the ground directly below the spot where the ball hits the football goal.</param>
/// <param name="BounceCoordinates">The point on the ground to which the ball bounces after it has hit the football goal. The ball stops
/// there.</param>
/// <param name="VerticalOffset">The height above the ground at which the ball hits the goal.</param>
public readonly record struct ShotTarget(Vector2 GroundCoordinates, Vector2 BounceCoordinates, float VerticalOffset, bool IsBarHit);

/// <summary>Chooses at random where balls hit the goal.</summary>
public sealed class SoccerGoal(Box extents)
{
    /// <param name="ProjectionDelegate">Projects a random point inside the goal onto the part that the ball hits, such as the bar.</param>
    /// <param name="ProbabilityWeight">How often balls hit this part of the goal, relative to the other parts.</param>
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
