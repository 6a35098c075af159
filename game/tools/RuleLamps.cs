namespace Game;

/// <param name="Lamp">The lamp to switch on while the rule returns true.</param>
public sealed record RuleLamp(AToggleableBehaviour Lamp, Func<bool> Rule);

/// <summary>
/// Shows with lamps which of several rules are met. <see cref="Refresh"/> must be called when the result of a rule may have changed.
/// </summary>
public sealed class RuleLamps : Component
{
    public required IReadOnlyList<RuleLamp> Lamps { get; init; }

    protected override void OnCreated() => Refresh();

    public void Refresh()
    {
        foreach (var (lamp, rule) in Lamps) lamp.State = rule();
    }
}
