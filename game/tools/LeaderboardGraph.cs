namespace Game;

/// <summary>
/// Shows the main leaderboard as a graph with a dot for each player. The dots are ordered by rank, with the first place on the left. The
/// more money a player has earned, the higher the dot.
/// </summary>
public sealed class LeaderboardGraph : Component
{
    public required Template<Image> Dot { get; init; }
    public required Color PlayerColor { get; init; }

    protected override void OnStarted()
    {
        var leaders = AGame.Service<LeaderboardsManager>()!;
        leaders.ShouldGenerateGraphData = true;
        leaders.GenerateLeaderboardEntities(LeaderboardVersion.MAIN);
        leaders.ShouldGenerateGraphData = false;
        var points = leaders.NewestGeneratedPopulationGraphSet;
        // The vertical scale of the graph is logarithmic, because the earnings differ by powers of ten.
        double lowest = Math.Log10(1 + points[^1].Value), highest = Math.Log10(1 + points[0].Value);
        foreach (var point in points)
        {
            var dot = Dot.Copy(Object);
            dot.Color = point.BehaviourType is { } behaviour ? LeaderboardsManager.GetGraphColorByBehaviour(behaviour) : PlayerColor;
            dot.Object.AnchorMin = dot.Object.AnchorMax = new(
                (float)(point.Position - 1) / (points.Count - 1), (float)((Math.Log10(1 + point.Value) - lowest) / (highest - lowest)));
        }
    }
}
