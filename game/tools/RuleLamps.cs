namespace Game;

/// <param name="Lamp">Lit while the rule holds.</param>
public sealed record RuleLamp(AToggleableBehaviour Lamp, Func<bool> Rule);

/// <summary>Asks its rules again whenever something they may depend on has changed.</summary>
public sealed class RuleLamps : Component
{
    public required IReadOnlyList<RuleLamp> Lamps { get; init; }

    protected override void OnCreated() => Refresh();

    public void Refresh()
    {
        foreach (var (lamp, rule) in Lamps) lamp.State = rule();
    }
}
