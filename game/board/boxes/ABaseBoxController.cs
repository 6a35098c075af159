namespace Game;

/// <summary>The base class of all boxes on the board. The last animation of a box has to call <see cref="Despawn"/>.</summary>
public abstract class ABaseBoxController<T> : ASlotItemController<T>, IBoxController where T : ASlotItemSO
{
    Sprite? _closedSprite;

    public required BoxParts Parts { get; init; }

    protected Animator Animator => Parts.Animator;

    /// <summary>The speed of the animations and timers of a box on the board: 1 while the board is visible, 0 while it is hidden.</summary>
    public float AnimatorSpeed { get => Animator.Speed; set => Animator.Speed = value; }

    /// <summary>
    /// The seconds that this frame adds to the age of a box on the board. 0 while the board is hidden or the player is occupied, for
    /// example by a tutorial or an advert.
    /// </summary>
    protected float AgeDelta => IsVisible && Interruptions.IsPlayerFree ? Run.Clock.UnscaledDelta * AnimatorSpeed : 0;

    /// <summary>The type of the box, which determines its sprites.</summary>
    public abstract BoxQuality BoxQuality { get; }

    public override Image Picture => Parts.BoxImage;
    public SceneObject Pivot => Parts.BoxImage.Object;

    public override Sprite? GetDragSprite() => _closedSprite ?? base.GetDragSprite();

    protected override void Initialize(bool isOnLoad)
    {
        var skin = GameMode.GameModeSkin.GetBoxSkinByQuality(BoxQuality);
        skin.TryGetClosedSprite(out _closedSprite);
        var boxSprite = _closedSprite;
        if (skin.TryGetCoverSprite(out var lidSprite)) skin.TryGetOpenSprite(out boxSprite);
        (Parts.BoxImage.Sprite, Parts.CoverImage.Sprite) = (boxSprite ?? Sprite.Empty, lidSprite ?? Sprite.Empty);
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

/// <param name="Animator">The animator of the box. It must have the triggers "Open" and "OpenImmediately".</param>
/// <param name="CoverImage">The image of the lid.</param>
/// <param name="Group">Contains all images of the box, so that its alpha fades the whole box.</param>
public sealed record BoxParts(Animator Animator, Image BoxImage, Image CoverImage, CanvasGroup Group);
