namespace Game;

/// <summary>On a part of a view: draws it smaller beside heavier units, as long as it is shown.</summary>
public sealed class RelativeSize : Component
{
    IHasRelativeScale? _skin;

    static UnitRelativeSizeHelper Sizes => UnitRelativeSizeHelper.Instance;

    public void RegisterSize(IHasRelativeScale skin)
    {
        UnregisterSize();
        _skin = skin;
        Sizes.RegisterUnitSize(skin.ScaleWeight);
        Sizes.SignalOnMaxSizeChanged.AddListener(UpdateScaleAnimated);
        Tweens.Kill(Object);
        Object.LocalScale = new(skin.GetAdjustedScale());
    }

    public void UnregisterSize()
    {
        if (_skin == null) return;
        Sizes.SignalOnMaxSizeChanged.RemoveListener(UpdateScaleAnimated);
        Sizes.UnregisterUnitSize(_skin.ScaleWeight);
        _skin = null;
    }

    void UpdateScaleAnimated()
    {
        Tweens.Kill(Object);
        Object.TweenScale(_skin!.GetAdjustedScale(), UnitRelativeSizeHelper.ScaleAnimDuration).By(UnitRelativeSizeHelper.ScaleAnimEase);
    }

    protected override void OnDestroyed() => UnregisterSize();
}
