namespace Game;

/// <summary>
/// Plays the particle trail behind a unit while turbo is active. Units are reused in all game modes, so the trail looks up the current game
/// mode whenever the unit gets another parent object.
/// </summary>
public sealed class TurboTrailController : ShowParticleSystemDuringSpeedUp
{
    public TurboTrailController() => RelinkOnParentChange = true;
}
