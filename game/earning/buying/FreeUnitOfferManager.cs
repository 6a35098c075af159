using Game.Model.Modes;

namespace Game.Earning.Buying;

/// <summary>Offers a unit for a video from time to time.</summary>
public sealed class FreeUnitOfferManager : AGameModeBehaviour
{
    /// <summary>The offer may have changed.</summary>
    public Signal RefreshSignal { get; } = new();

    public bool IsFreeUnitReady => false;

    /// <summary>-1 when there is none.</summary>
    public int GetBestAvailableFreeUnitLevel() => -1;

    public bool IsOffered(int unitLevel) => IsFreeUnitReady && GetBestAvailableFreeUnitLevel() == unitLevel;

    protected override void ResetState() { }
}
