namespace Game;

/// <summary>
/// The entry of one task in a list, with its progress and reward. It can grow when it is added to the list, and shrink before it is
/// removed.
/// </summary>
public abstract class BaseTaskEntryDisplay : ParentViewBehaviour, IPooled
{
    const float FoldSeconds = 0.35f;

    float _height;

    /// <summary>
    /// Contains everything that the task's entry in the list shows. This object is scaled while the entry grows or shrinks.
    /// </summary>
    public required SceneObject ContentWrapper { get; init; }

    /// <summary>Contains the buttons of the task's entry. They are disabled while the entry shrinks before its removal.</summary>
    public required CanvasGroup Buttons { get; init; }
    public required Localize TitleLocalize { get; init; }
    public required Localize DescLocalize { get; init; }
    public required TermParameters DescParams { get; init; }
    public required Label ProgressText { get; init; }
    public required ABaseDeltaProgressBarView ProgressFill { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }

    /// <summary>Switched on while the reward can be claimed.</summary>
    public required AToggleableBehaviour ClaimableState { get; init; }
    public required Button ClaimButton { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        _height = Object.SizeDelta.Y;
        ClaimButton.Clicked += OnClaimClicked;
    }

    public virtual void OnDespawned()
    {
        SetHeight(1);
        Buttons.Interactable = true;
    }

    protected abstract void OnClaimClicked();

    /// <param name="ratio">How much of the task is done, from 0 to 1.</param>
    protected void UpdateProgressBar(string current, string required, float ratio)
    {
        ProgressText.Text = $"{current}/{required}";
        ProgressFill.SetMainFill(ratio);
    }

    public Tween PopInAnimation()
    {
        SetHeight(0);
        return Fold(1, Eases.OutBack, Eases.OutBack);
    }

    /// <summary>Shrinks the entry of the task until it is invisible. Its buttons are disabled immediately.</summary>
    public Tween PopOutAnimation()
    {
        Buttons.Interactable = false;
        return Fold(0, Eases.InOutCubic, Eases.InBack);
    }

    Tween Fold(float fraction, Ease scaleEase, Ease heightEase) => new TweenSequence()
        .Append(ContentWrapper.TweenScaleY(fraction, FoldSeconds).WithEase(scaleEase))
        .Join(Object.TweenSize(Object.SizeDelta with { Y = fraction * _height }, FoldSeconds).WithEase(heightEase))
        .WithTarget(Object);

    /// <param name="fraction">The height as a fraction of the entry's full height.</param>
    void SetHeight(float fraction)
    {
        ContentWrapper.LocalScale = new(1, fraction, 1);
        Object.SizeDelta = Object.SizeDelta with { Y = fraction * _height };
    }
}
