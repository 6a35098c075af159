using System.Collections;

namespace Game;

/// <summary>Holds the boot loader until the saves and the remote values are there.</summary>
public sealed class WaitForDataToLoad : Component, IHasLoadingRoutine
{
    public IEnumerator LoadingRoutine()
    {
        while (!SaveData.IsLoaded || !RemoteConfigFetcher.HasEnded) yield return null;
    }

    public float GetLoadingProgress() => 0.6f * SaveData.LoadingProgress + (RemoteConfigFetcher.HasEnded ? 0.4f : 0);
}
