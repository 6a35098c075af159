namespace Framework;

/// <summary>Shows the game's version on the label of the same object.</summary>
public sealed class GameVersionTextController : Component
{
    public int VersionDepth { get; init; } = 4;
    public string Prefix { get; init; } = "v_";
    public string ZeroFormatting { get; init; } = "0002";

    protected override void OnStarted()
    {
        if (Get<Label>() is { } label && AGame.Instance?.GameVersion is { } version)
            label.Text = version.GetString(VersionDepth, Prefix, ZeroFormatting);
    }
}
