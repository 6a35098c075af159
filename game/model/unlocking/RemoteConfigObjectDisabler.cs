namespace Game;

/// <summary>Deactivates its object if a remote value says so, and while the remote values are still being fetched.</summary>
public sealed class RemoteConfigObjectDisabler : Component
{
    public required RemoteFlag Parameter { get; init; }

    /// <summary>The value of <see cref="Parameter"/> that deactivates the object. The other value activates it.</summary>
    public bool ValueToDisable { get; init; } = true;

    protected override void OnCreated() => Evaluate();

    public void Evaluate()
    {
        if (!RemoteConfigFetcher.HasEnded) Object.Active = false;
        RemoteConfigFetcher.DoWhenFetchFinished(() =>
        {
            if (this != null) Object.Active = Parameter != ValueToDisable;
        });
    }
}
