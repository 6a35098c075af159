namespace Game;

/// <summary>The parts of a tank. Tracks are front, middle or rear (F, M, R), and left or right as seen by the driver.</summary>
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

    /// <summary>The sprite of this part on the right side of an armoured vehicle; null if the part looks the same on both sides.</summary>
    public Sprite? OtherSideSprite { get; init; }

    public Sprite GetSprite(bool isRightSide) => isRightSide && OtherSideSprite != null ? OtherSideSprite : MainSprite;

    public IReadOnlyList<Sprite?> GetPreviewSprites() => [MainSprite];
}

public sealed class TankBumperDefinition : TankPartDefinition;

public sealed class TankExhaustDefinition : TankPartDefinition;

/// <summary>The mudguard above the tracks of a tank.</summary>
public sealed class TankFenderDefinition : TankPartDefinition;

/// <summary>A track belt or wheels, with additional sprites that are used while they turn.</summary>
public sealed class TankTracksDefinition : TankPartDefinition
{
    public Sprite? AnimRollingSprite { get; init; }
    public Sprite? AnimRollingSpriteOtherSide { get; init; }

    /// <summary>
    /// Returns the two sprites that alternate while the caterpillar tracks or wheels of a vehicle turn, or null if they are not animated.
    /// </summary>
    public (Sprite Still, Sprite Rolling)? GetFrames(bool isRightSide)
    {
        if (AnimRollingSprite == null) return null;
        return isRightSide && OtherSideSprite != null && AnimRollingSpriteOtherSide != null
            ? (OtherSideSprite, AnimRollingSpriteOtherSide)
            : (MainSprite, AnimRollingSprite);
    }
}
