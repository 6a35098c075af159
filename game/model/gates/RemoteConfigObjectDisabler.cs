using Framework.Persistence.Remote;

namespace Game.Model.Gates;

/// <summary>Lets whoever runs the game take something out of it. Until that is known nobody sees it.</summary>
public sealed class RemoteConfigObjectDisabler : Component
{
    public required RemoteFlag Parameter { private get; init; }

    /// <summary>Of the parameter. With the other one its object is there.</summary>
    public bool ValueToDisable { private get; init; } = true;

    protected override void OnCreated()
    {
        if (!RemoteConfigFetcher.HasEnded) Object.Active = false;
        RemoteConfigFetcher.DoWhenFetchFinished(() =>
        {
            if (this != null) Object.Active = Parameter != ValueToDisable;
        });
    }
}
