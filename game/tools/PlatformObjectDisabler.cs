namespace Game;

/// <summary>
/// Deactivates its object if <see cref="DisableInRelease"/> is set and the game runs without the developers' tools. Must be the first
/// component of the object, so that the components after it never start.
/// </summary>
public sealed class PlatformObjectDisabler : Component
{
    /// <summary>Whether to deactivate the object if the game runs without the developers' tools.</summary>
    public bool DisableInRelease { get; init; }

    protected override void OnCreated()
    {
        if (DisableInRelease && !Run.Current.Options.HasTools) Object.Active = false;
    }
}
