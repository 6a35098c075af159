namespace Game;

/// <param name="Lamp">The lamp to switch on while the rule returns true.</param>
public sealed record RuleLamp(AToggleableBehaviour Lamp, Func<bool> Rule);

/// <summary>
/// Switches lamps on and off by their rules. <see cref="Refresh"/> must be called after each change on which a rule may depend.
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
