namespace Game;

/// <summary>The driver's left and right.</summary>
public enum TankPartType
{
    Any = -1,
    Undefined = 0,
    Bumper = 1,
    Exhaust = 2,
    Tower = 4,
    TracksFL = 8,
    TracksFR = 16,
    TracksML = 32,
    TracksMR = 64,
    TracksRL = 128,
    TracksRR = 256,
}

public enum TankAttachmentSides
{
    BothSides,
    LeftSideOnly,
    RightSideOnly,
}

public abstract class TankPartDefinition : APartDefinition, IGetPreviewSprites
{
    public required Sprite MainSprite { get; init; }

    /// <summary>For the right side, if it looks different there.</summary>
    public Sprite? OtherSideSprite { get; init; }

    public Sprite GetSprite(bool isRightSide) => isRightSide && OtherSideSprite != null ? OtherSideSprite : MainSprite;

    public IReadOnlyList<Sprite?> GetPreviewSprites() => [MainSprite];
}

public sealed class TankBumperDefinition : TankPartDefinition;

public sealed class TankExhaustDefinition : TankPartDefinition;

/// <summary>A mudguard.</summary>
public sealed class TankFenderDefinition : TankPartDefinition;

/// <summary>A belt or wheels, with a second picture for when they turn.</summary>
public sealed class TankTracksDefinition : TankPartDefinition
{
    public Sprite? AnimRollingSprite { get; init; }
    public Sprite? AnimRollingSpriteOtherSide { get; init; }

    /// <summary>None for what never turns.</summary>
    public (Sprite Still, Sprite Rolling)? GetFrames(bool isRightSide)
    {
        if (AnimRollingSprite == null) return null;
        return isRightSide && OtherSideSprite != null && AnimRollingSpriteOtherSide != null
            ? (OtherSideSprite, AnimRollingSpriteOtherSide)
            : (MainSprite, AnimRollingSprite);
    }
}
