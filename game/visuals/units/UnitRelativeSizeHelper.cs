namespace Game;

/// <summary>Knows the largest of all units that are shown, beside which the others look small.</summary>
public sealed class UnitRelativeSizeHelper
{
    public const float ScaleAnimDuration = 1;

    static readonly PerRun<UnitRelativeSizeHelper> Here = new(() => new());

    readonly List<float> _activeUnitSizes = [];
    float _largest, _globalMultiplier = 1;

    public static UnitRelativeSizeHelper Instance => Here.Value;

    /// <summary>At the end of a frame in which the largest size has changed.</summary>
    public Signal SignalOnMaxSizeChanged { get; } = new();

    /// <summary>0 while nothing is shown.</summary>
    public float CurrentMaxSize => _largest * _globalMultiplier;

    /// <summary>A crowded place makes all units smaller.</summary>
    public float GlobalMultiplier
    {
        get => _globalMultiplier;
        set
        {
            if (_globalMultiplier == value) return;
            _globalMultiplier = value;
            SignalOnMaxSizeChanged.DispatchOnEOF();
        }
    }

    public void RegisterUnitSize(float size)
    {
        _activeUnitSizes.Add(size);
        Recompute();
    }

    public void UnregisterUnitSize(float size)
    {
        _activeUnitSizes.Remove(size);
        Recompute();
    }

    void Recompute()
    {
        float largest = _activeUnitSizes.Count == 0 ? 0 : _activeUnitSizes.Max();
        if (largest == _largest) return;
        _largest = largest;
        SignalOnMaxSizeChanged.DispatchOnEOF();
    }
}
