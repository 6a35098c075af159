namespace Game;

/// <summary>Stores the sizes of all visible units, so that each unit can be scaled relative to the largest one.</summary>
public sealed class UnitRelativeSizeHelper
{
    /// <summary>
    /// The duration in seconds of the animation that rescales all units after the size of the largest visible unit has changed.
    /// </summary>
    public const float ScaleAnimDuration = 1;
    public static readonly Ease ScaleAnimEase = Eases.InOutBack;

    static readonly PerRun<UnitRelativeSizeHelper> ThisRun = new(() => new());

    readonly List<float> _activeUnitSizes = [];
    float _largest, _globalMultiplier = 1;

    public static UnitRelativeSizeHelper Instance => ThisRun.Value;

    public IReadOnlyList<float> ActiveUnitSizes => _activeUnitSizes;

    /// <summary>Dispatched at the end of a frame in which <see cref="CurrentMaxSize"/> has changed.</summary>
    public Signal SignalOnMaxSizeChanged { get; } = new();

    /// <summary>
    /// The size of the largest visible unit, multiplied by <see cref="GlobalMultiplier"/>; 0 if no unit is visible. The setter expects the
    /// size without the multiplier.
    /// </summary>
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

    /// <summary>The factor by which all units are drawn smaller, for example 2 for half their size.</summary>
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

    /// <summary>Returns the size divided by <see cref="CurrentMaxSize"/>, or 1 if no unit is visible.</summary>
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
