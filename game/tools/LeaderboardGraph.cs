namespace Game;

/// <summary>A board as a graph: from the first place on the left to the last, the higher the more somebody has earned.</summary>
public sealed class LeaderboardGraph : Component
{
    public required Template<Image> Dot { get; init; }
    public required Color PlayerColor { get; init; }

    protected override void OnStarted()
    {
        var leaders = AGame.Service<LeaderboardsManager>()!;
        leaders.GenerateLeaderboardEntities(LeaderboardVersion.MAIN);
        var listed = leaders.NewestGeneratedLeaderboardEntities;
        // Each place has ten times the earnings of some others, so only their digits can be drawn.
        double lowest = Math.Log10(1 + listed[^1].LeaderboardValue), highest = Math.Log10(1 + listed[0].LeaderboardValue);
        foreach (var entity in listed)
        {
            var dot = Dot.Copy(Object);
            dot.Color = entity.Behaviour is { } behaviour ? GetGraphColorByBehaviour(behaviour) : PlayerColor;
            dot.Object.AnchorMin = dot.Object.AnchorMax = new(
                (entity.Position - 1f) / (listed.Count - 1), (float)((Math.Log10(1 + entity.LeaderboardValue) - lowest) / (highest - lowest)));
        }
    }

    static Color GetGraphColorByBehaviour(BotProgressionBehaviourType behaviour) => behaviour switch
    {
        BotProgressionBehaviourType.NOOB => Color.Of(0x00FF00),
        BotProgressionBehaviourType.NORMAL => Color.Of(0x808080),
        BotProgressionBehaviourType.OVERTAKER => Color.Of(0xFF0000),
        BotProgressionBehaviourType.NEMESIS => Color.Of(0xFF00FF),
        BotProgressionBehaviourType.TOP => Color.Of(0xFFEB04),
    };
}
