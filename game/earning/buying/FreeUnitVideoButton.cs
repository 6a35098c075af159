using Game.Model.Modes;
using Game.Windows.Hud;

namespace Game.Earning.Buying;

/// <summary>Stands in the place of a unit's price while that unit comes for a video.</summary>
public sealed class FreeUnitVideoButton : VideoButtonWithErrorMessage
{
    GameMode? _mode;
    int _level;

    public void Initialize(GameMode mode, int level)
    {
        if (_mode == null) mode.FreeUnitOfferManager.OrNone()?.RefreshSignal.AddListener(UpdateState);
        (_mode, _level) = (mode, level);
        UpdateState();
    }

    protected override void OnDestroyed()
    {
        _mode.OrNone()?.FreeUnitOfferManager.OrNone()?.RefreshSignal.RemoveListener(UpdateState);
        base.OnDestroyed();
    }

    void UpdateState() => Object.Active = _mode!.FreeUnitOfferManager.OrNone()?.IsOffered(_level) == true;
}
