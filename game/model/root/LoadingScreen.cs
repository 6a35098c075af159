namespace Game;

/// <summary>Gives access to the progress display of a loading screen.</summary>
public sealed class LoadingScreen : Component
{
    public required ABaseLoaderDisplay LoaderDisplay { get; init; }
}
