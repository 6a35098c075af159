using Game.Model.Modes;

namespace Game.Meta;

/// <summary>Asks a player who has come far enough for a rating.</summary>
public sealed class RateAppManager : AGameModeBehaviour
{
    protected override void ResetState() { }
}
