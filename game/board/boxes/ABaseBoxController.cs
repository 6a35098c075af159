namespace Game;

/// <summary>Anything in a box. It stands still while the board is hidden, and its last clip ends with <see cref="Despawn"/>.</summary>
public abstract class ABaseBoxController<T> : ASlotItemController<T>, IBoxController where T : ASlotItemSO
{
    Sprite? _closed;

    public required BoxParts Parts { get; init; }

    protected Animator Animator => Parts.Animator;

    /// <summary>Of its clips and of its time. Showing the board resets it, and hiding that stops it.</summary>
    public float AnimatorSpeed { get => Animator.Speed; set => Animator.Speed = value; }

    /// <summary>How much of this frame the player could have pressed it.</summary>
    protected float SecondsAtHand => IsVisible && Interruptions.IsPlayerFree ? Run.Clock.UnscaledDelta * AnimatorSpeed : 0;

    /// <summary>Which of the box looks it has.</summary>
    public abstract BoxQuality BoxQuality { get; }

    public override Image Picture => Parts.BoxImage;
    public SceneObject Pivot => Parts.BoxImage.Object;

    /// <summary>The closed box, with its lid.</summary>
    public override Sprite? GetDragSprite() => _closed ?? base.GetDragSprite();

    protected override void Initialize(bool isOnLoad)
    {
        var look = GameMode.GameModeSkin.GetBoxSkinByQuality(BoxQuality);
        look.TryGetClosedSprite(out _closed);
        var box = _closed;
        if (look.TryGetCoverSprite(out var lid)) look.TryGetOpenSprite(out box);
        (Parts.BoxImage.Sprite, Parts.CoverImage.Sprite) = (box ?? Sprite.Empty, lid ?? Sprite.Empty);
    }

    public override void OnAnySlotDragEnd() => SetOpacity(1);

    public override void SetOpacity(float alpha) => Parts.Group.Alpha = alpha;

    protected override void OnShow() => AnimatorSpeed = 1;

    protected override void OnHide() => AnimatorSpeed = 0;

    public void PlayArrivalSound() => Sound.Play(GameMode.GameModeSkin.SoundModel.BoxArrival);
    public void PlayWindupSound() => Sound.Play(GameMode.GameModeSkin.SoundModel.OpenBoxWindup);
    public void PlayOpenSound() => Sound.Play(GameMode.GameModeSkin.SoundModel.OpenBox);

    public void Despawn() => Pools.SlotItems.Despawn(Object);
}

/// <param name="Animator">With the triggers "Open" and "OpenImmediately".</param>
/// <param name="CoverImage">The lid.</param>
/// <param name="Group">Holds all of the box.</param>
public sealed record BoxParts(Animator Animator, Image BoxImage, Image CoverImage, CanvasGroup Group);
