namespace Game;

/// <summary>Stands first on an object that players do not get: nothing else on it comes to life.</summary>
public sealed class PlatformObjectDisabler : Component
{
    /// <summary>A release is what runs without the developers' tools.</summary>
    public bool DisableInRelease { get; init; }

    protected override void OnCreated()
    {
        if (DisableInRelease && !Run.Current.Options.HasTools) Object.Active = false;
    }
}
