namespace Game;

/// <summary>One task in a list: how far it is, and what it brings. It unfolds when it comes, and folds up when it goes.</summary>
public abstract class BaseTaskEntryDisplay : ParentViewBehaviour, IPooled
{
    const float FoldSeconds = 0.35f;

    float _height;

    /// <summary>Keeps its size in the entry, which grows and shrinks.</summary>
    public required SceneObject ContentWrapper { get; init; }

    /// <summary>Of everything that can be pressed.</summary>
    public required CanvasGroup Buttons { get; init; }
    public required Localize TitleLocalize { get; init; }
    public required Localize DescLocalize { get; init; }
    public required TermParameters DescParams { get; init; }
    public required Label ProgressText { get; init; }
    public required ABaseDeltaProgressBarView ProgressFill { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }

    /// <summary>On when the reward can be claimed.</summary>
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

    /// <summary>Nothing on it can be pressed any more.</summary>
    public Tween PopOutAnimation()
    {
        Buttons.Interactable = false;
        return Fold(0, Eases.InOutCubic, Eases.InBack);
    }

    Tween Fold(float fraction, Ease content, Ease place) => new TweenSequence()
        .Append(ContentWrapper.TweenScaleY(fraction, FoldSeconds).WithEase(content))
        .Join(Object.TweenSize(Object.SizeDelta with { Y = fraction * _height }, FoldSeconds).WithEase(place))
        .WithTarget(Object);

    /// <param name="fraction">Of its own.</param>
    void SetHeight(float fraction)
    {
        ContentWrapper.LocalScale = new(1, fraction, 1);
        Object.SizeDelta = Object.SizeDelta with { Y = fraction * _height };
    }
}
