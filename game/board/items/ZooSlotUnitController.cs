namespace Game;

/// <summary>An animal of the zoo. It looks where it walks, and is as large as its neighbours leave it.</summary>
public sealed class ZooSlotUnitController : AFigureSlotUnitController, IFlippableSlotContent
{
    ZooUnitView? _view;
    ZooUnitSkinDefinition? _skin;

    /// <summary>Holds the figure, and turns it round.</summary>
    public required SceneObject FlippingTransform { get; init; }

    /// <summary>The level keeps its size, and stays at the animal's feet.</summary>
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
        FollowSize();
    }

    public void SetLookDirection(bool right) => IsFlipped = _skin != null && right == _skin.IsFacingLeft;

    /// <summary>It looks as it was drawn.</summary>
    public void ResetLookDirection() => IsFlipped = false;

    public void SetWalkingAnimState(bool isWalking) => _view.OrNull()?.Animator.Set(ZooUnitView.IsWalking, isWalking);

    public void PlayStepAnim() => _view.OrNull()?.Animator.Trigger(ZooUnitView.Step);

    protected override void OnFrame()
    {
        base.OnFrame();
        FollowSize();
    }

    void FollowSize()
    {
        if (_skin == null || _view.OrNull()?.Size is not { } size) return;
        LevelTextPivot.LocalPosition = new(0, _skin.LevelTextVerticalOffset * size.Object.LocalScale.X, 0);
    }
}
