using System.Collections;

namespace Game;

/// <summary>Makes the boot loader wait until the saves are loaded and the remote values are fetched, or could not be fetched.</summary>
public sealed class WaitForDataToLoad : Component, IHasLoadingRoutine
{
    static readonly PerRun<bool> HasStoreAnswered = new();

    /// <summary>
    /// Whether the shop's payment system has answered, even if purchases are not possible. The start of the game does not wait for it.
    /// </summary>
    public static bool IsIAPManagerLoadingDone { get => HasStoreAnswered.Value; set => HasStoreAnswered.Value = value; }

    public IEnumerator LoadingRoutine()
    {
        while (!SaveData.IsLoaded || !RemoteConfigFetcher.HasEnded) yield return null;
    }

    public float GetLoadingProgress() => 0.6f * SaveData.LoadingProgress + (RemoteConfigFetcher.HasEnded ? 0.4f : 0);
}
