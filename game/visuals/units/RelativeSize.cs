namespace Game;

/// <summary>Scales the object of a unit relative to the largest unit that is visible.</summary>
public sealed class RelativeSize : Component
{
    IHasRelativeScale? _skin;
    float _registeredSize;

    static UnitRelativeSizeHelper Sizes => UnitRelativeSizeHelper.Instance;

    public void RegisterSize(IHasRelativeScale skin)
    {
        UnregisterSize();
        (_skin, _registeredSize) = (skin, skin.ScaleWeight);
        Sizes.RegisterUnitSize(_registeredSize);
        Sizes.SignalOnMaxSizeChanged.AddListener(UpdateScaleAnimated);
        UpdateScaleImmediately();
    }

    public void UnregisterSize()
    {
        if (_skin == null) return;
        Sizes.SignalOnMaxSizeChanged.RemoveListener(UpdateScaleAnimated);
        Sizes.UnregisterUnitSize(_registeredSize);
        _skin = null;
    }

    /// <summary>Returns the scale of the unit that was passed to <see cref="RegisterSize"/>, or 1 if there is none.</summary>
    public float GetAdjustedScale() => _skin?.GetAdjustedScale() ?? 1;

    public void UpdateScaleImmediately()
    {
        Tweens.Kill(Object);
        Object.LocalScale = new(GetAdjustedScale());
    }

    public void UpdateScaleAnimated()
    {
        Tweens.Kill(Object);
        Object.TweenScale(GetAdjustedScale(), UnitRelativeSizeHelper.ScaleAnimDuration).WithEase(UnitRelativeSizeHelper.ScaleAnimEase);
    }

    protected override void OnDestroyed() => UnregisterSize();
}
