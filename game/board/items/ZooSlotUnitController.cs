namespace Game;

/// <summary>
/// An animal of the zoo. It faces the direction in which it walks. Its size depends on the other animals and on the number of slots.
/// </summary>
public sealed class ZooSlotUnitController : AFigureSlotUnitController, IFlippableSlotContent
{
    ZooUnitView? _view;
    ZooUnitSkinDefinition? _skin;

    /// <summary>Contains the figure of the animal, and is rotated to mirror it.</summary>
    public required SceneObject FlippingTransform { get; init; }

    /// <summary>Contains the level text, which stays at the animal's feet but is not scaled with the animal.</summary>
    public required SceneObject LevelTextPivot { get; init; }
    public required SceneObject Ghost { get; init; }

    public bool IsFlipped
    {
        get;
        set
        {
            field = value;
            FlippingTransform.LocalAngles = Ghost.LocalAngles = new(0, value ? 180 : 0, 0);
        }
    }

    public override Image ColliderImage => _view.OrNull()?.ColliderImage ?? Picture;

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        _skin = skin as ZooUnitSkinDefinition;
        _view = Figure.OrNull()?.Get<ZooUnitView>();
        if (_skin != null) EarningFillColor = EarningFillHighlightColor = _skin.EffectsColor.Color;
        ResetLookDirection();
        UpdateLevelTextPosition();
    }

    public void SetLookDirection(bool right) => IsFlipped = _skin != null && right == _skin.IsFacingLeft;

    /// <summary>Shows the animal without mirroring it, so that it faces the same direction as in its sprites.</summary>
    public void ResetLookDirection() => IsFlipped = false;

    public void SetWalkingAnimState(bool isWalking) => _view.OrNull()?.Animator.Set(ZooUnitView.IsWalking, isWalking);

    public void PlayStepAnim() => _view.OrNull()?.Animator.Trigger(ZooUnitView.Step);

    protected override void OnFrame()
    {
        base.OnFrame();
        UpdateLevelTextPosition();
    }

    void UpdateLevelTextPosition()
    {
        if (_skin == null || _view.OrNull()?.Size is not { } size) return;
        LevelTextPivot.LocalPosition = new(0, _skin.LevelTextVerticalOffset * size.Object.LocalScale.X, 0);
    }
}
