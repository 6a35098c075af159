namespace Game;

/// <summary>Knows the largest of all units that are shown, beside which the others look small.</summary>
public sealed class UnitRelativeSizeHelper
{
    /// <summary>How the others grow and shrink when it changes.</summary>
    public const float ScaleAnimDuration = 1;
    public static readonly Ease ScaleAnimEase = Eases.InOutBack;

    static readonly PerRun<UnitRelativeSizeHelper> ThisRun = new(() => new());

    readonly List<float> _activeUnitSizes = [];
    float _largest, _globalMultiplier = 1;

    public static UnitRelativeSizeHelper Instance => ThisRun.Value;

    public IReadOnlyList<float> ActiveUnitSizes => _activeUnitSizes;

    /// <summary>At the end of a frame in which the largest size has changed.</summary>
    public Signal SignalOnMaxSizeChanged { get; } = new();

    /// <summary>0 while nothing is shown. It is set as units give theirs: without the multiplier.</summary>
    public float CurrentMaxSize
    {
        get => _largest * _globalMultiplier;
        set
        {
            if (_largest == value) return;
            _largest = value;
            SignalOnMaxSizeChanged.DispatchOnEOF();
        }
    }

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

    /// <summary>Beside the largest one; 1 while nothing is shown.</summary>
    public float GetRelativeSize(float size) => CurrentMaxSize > 0 ? size / CurrentMaxSize : 1;

    public void RegisterUnitSize(float size)
    {
        _activeUnitSizes.Add(size);
        CurrentMaxSize = Math.Max(size, _largest);
    }

    public void UnregisterUnitSize(float size)
    {
        _activeUnitSizes.Remove(size);
        if (size >= _largest) CurrentMaxSize = _activeUnitSizes.Count == 0 ? 0 : _activeUnitSizes.Max();
    }
}
