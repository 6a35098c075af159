using System.Collections;

namespace Game;

/// <summary>Holds the boot loader until the saves and the remote values are there.</summary>
public sealed class WaitForDataToLoad : Component, IHasLoadingRoutine
{
    static readonly PerRun<bool> IsStoreKnown = new();

    /// <summary>The store has answered. The start of the game does not wait for it.</summary>
    public static bool IsIAPManagerLoadingDone { get => IsStoreKnown.Value; set => IsStoreKnown.Value = value; }

    public IEnumerator LoadingRoutine()
    {
        while (!SaveData.IsLoaded || !RemoteConfigFetcher.HasEnded) yield return null;
    }

    public float GetLoadingProgress() => 0.6f * SaveData.LoadingProgress + (RemoteConfigFetcher.HasEnded ? 0.4f : 0);
}
