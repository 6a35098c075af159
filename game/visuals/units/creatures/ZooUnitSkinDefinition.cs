namespace Game;

public sealed class ZooUnitSkinDefinition : ACreatureSkinDefinition, IHasRelativeScale
{
    /// <summary>Of all animals, beside units of other kinds.</summary>
    const float Size = 1.4f;

    public float ScaleWeight { get; set; } = 1;
    public float BaseScale { get; init; } = 1;
    public float ScaleMultiplier { get; set; } = 1;

    /// <summary>From the middle of its place, at scale 1.</summary>
    public float LevelTextVerticalOffset { get; init; }

    /// <summary>Whether its drawing looks to the left.</summary>
    public bool IsFacingLeft { get; init; }

    /// <summary>From the middle of the canvas.</summary>
    public required (float X, float Width) Shadow { get; init; }

    protected override TopPicture Top => TopPicture.Fixed;

    public float GetAdjustedScale() => ScaleMultiplier * Size * BaseScale * UnitRelativeSizeHelper.Instance.GetRelativeSize(ScaleWeight);
}
