namespace Game;

/// <summary>
/// Plays the particle trail behind a unit while turbo is active. When the unit gets another parent object, the trail looks for the current
/// game mode again, because units are reused in all game modes.
/// </summary>
public sealed class TurboTrailController : ShowParticleSystemDuringSpeedUp
{
    public TurboTrailController() => RelinkOnParentChange = true;
}
