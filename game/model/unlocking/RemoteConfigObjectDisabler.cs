namespace Game;

/// <summary>Lets whoever runs the game take something out of it. Until that is known nobody sees it.</summary>
public sealed class RemoteConfigObjectDisabler : Component
{
    public required RemoteFlag Parameter { get; init; }

    /// <summary>Of the parameter. With the other one its object is there.</summary>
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
