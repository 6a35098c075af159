namespace Game;

public sealed class ZooUnitSkinDefinition : ACreatureSkinDefinition, IHasRelativeScale
{
    /// <summary>A factor for the size of all animals in the zoo.</summary>
    const float CommonScale = 1.4f;

    public float ScaleWeight { get; set; } = 1;
    public float BaseScale { get; init; } = 1;
    public float ScaleMultiplier { get; set; } = 1;

    /// <summary>The vertical position of the level text relative to the centre of the slot, for an animal with scale 1.</summary>
    public float LevelTextVerticalOffset { get; init; }

    /// <summary>Whether the animal looks to the left in its sprite.</summary>
    public bool IsFacingLeft { get; init; }

    /// <summary>The width of the shadow, and its horizontal distance from the centre of the animal's canvas.</summary>
    public required (float X, float Width) Shadow { get; init; }

    protected override TopPicture Top => TopPicture.Fixed;

    public float GetAdjustedScale() => ScaleMultiplier * CommonScale * BaseScale * UnitRelativeSizeHelper.Instance.GetRelativeSize(ScaleWeight);
}
