namespace Game;

/// <summary>What a unit leaves behind while the turbo of the mode is on. Units come from their pool into any mode.</summary>
public sealed class TurboTrailController : ShowParticleSystemDuringSpeedUp
{
    public TurboTrailController() => RelinkOnParentChange = true;
}
