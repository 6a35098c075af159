namespace Game;

/// <summary>Shows a box of the chosen <see cref="BoxQuality"/> in the skin of the current game mode.</summary>
public sealed class UnitBoxView : AAutoGameModeBehaviour
{
    public required Image BoxImage { get; init; }

    /// <summary>Whether the image takes the size of its sprite.</summary>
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
