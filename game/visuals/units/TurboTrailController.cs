namespace Game;

/// <summary>
/// Plays the particle trail behind a unit while the turbo boost is active. When the unit gets another parent object, the trail is linked to
/// the current game mode again, because all game modes share the pooled units.
/// </summary>
public sealed class TurboTrailController : ShowParticleSystemDuringSpeedUp
{
    public TurboTrailController() => RelinkOnParentChange = true;
}
