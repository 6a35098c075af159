namespace Game;

/// <summary>Names the progress display of the loading screen on which it is.</summary>
public sealed class LoadingScreen : Component
{
    public required ABaseLoaderDisplay LoaderDisplay { get; init; }
}
