namespace Game;

/// <summary>Draws one of several prizes at random and gives it to the player. Prizes with a higher weight are more likely.</summary>
public sealed class PrizeDraw : DebugButton
{
    WeightedRandomBag<(WeightedRewardEntry Prize, RewardDisplay Display)> _bag = null!;

    /// <summary>The prizes to draw from, each with the display that shows it.</summary>
    public required IReadOnlyList<(WeightedRewardEntry Prize, RewardDisplay Display)> Prizes { get; init; }

    /// <summary>Highlights the prize that the player won last.</summary>
    public required SceneObject Mark { get; init; }
    public required Particles Confetti { get; init; }

    protected override void OnStarted()
    {
        _bag = new(Prizes, static each => each.Prize.Weight);
        foreach (var (prize, display) in Prizes) display.LinkData(prize.Reward);
    }

    protected override void OnClicked()
    {
        var (prize, display) = _bag.GetRandom();
        prize.Reward.GenerateInstance().TryClaim(showPopUp: false);
        Mark.Active = true;
        Mark.SetParent(display.Object);
        Mark.Index = 1;
        Mark.Rect = Rect.Fill();
        StartRoutine(Confetti.EmitParticlesOverTime(count: 16, seconds: 0.5f));
    }
}
