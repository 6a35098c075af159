namespace Game;

/// <summary>A box of the mode's look.</summary>
public sealed class UnitBoxView : AAutoGameModeBehaviour
{
    public required Image BoxImage { get; init; }

    /// <summary>Each picture keeps its own size.</summary>
    public bool SetNativeSize { get; init; }

    public BoxQuality Quality
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    protected override void OnGameModeLinked() => Refresh();

    void Refresh()
    {
        if (GameMode.Current?.GameModeSkin.GetBoxSkinByQuality(Quality).TryGetUISprite(out var sprite) != true) return;
        BoxImage.Sprite = sprite;
        if (SetNativeSize) BoxImage.SetNativeSize();
    }
}
