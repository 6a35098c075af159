namespace Game;

public sealed class ZooUnitSkinDefinition : ACreatureSkinDefinition, IHasRelativeScale
{
    public required float ScaleWeight { get; init; }

    /// <summary>Evens out drawings that fill their canvas more or less than others.</summary>
    public float ScaleMultiplier { get; init; } = 1;

    /// <summary>From the middle of its place, at scale 1.</summary>
    public float LevelTextVerticalOffset { get; init; }

    /// <summary>Whether its drawing looks to the left.</summary>
    public bool IsFacingLeft { get; init; }

    /// <summary>From the middle of the canvas.</summary>
    public required (float X, float Width) Shadow { get; init; }

    public float GetAdjustedScale()
    {
        const float size = 1.4f * 1.2f;
        float largest = UnitRelativeSizeHelper.Instance.CurrentMaxSize;
        return size * ScaleMultiplier * (largest > 0 ? ScaleWeight / largest : 1);
    }
}
