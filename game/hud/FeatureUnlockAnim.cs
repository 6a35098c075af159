using System.Collections;

namespace Game;

/// <summary>
/// Presents newly unlocked features on a banner, one after another. After a tap, the feature's icon flies to its button. At a bad moment,
/// such as shortly after another banner, the new banner waits. It is skipped if it is no longer needed after the wait.
/// </summary>
public sealed class FeatureUnlockAnim : Singleton<FeatureUnlockAnim>
{
    /// <summary>The visible part of the banner. Deactivated while no feature is presented.</summary>
    public required SceneObject Content { get; init; }

    /// <summary>The background of the banner for a new feature. It darkens the game, and contains the light effects.</summary>
    public required CanvasGroup BgCanvasGroup { get; init; }
    public required AWindowBlurredBackground Background { get; init; }
    public required IReadOnlyList<Particles> Confetti { get; init; }
    public required SceneObject BgBar { get; init; }
    public required Localize Title { get; init; }
    public required Localize Subtitle { get; init; }
    public required string SubtitleTermUnlocked { get; init; }
    public required Image Icon { get; init; }

    /// <summary>The flash at the position where the feature's icon arrives.</summary>
    public required Image Glow { get; init; }
    public required Label TapToContinueText { get; init; }
    public required FeatureUnlockAnimLayoutPreset DefaultLayoutPreset { get; init; }

    protected override void Initialize() => Subscribe(FeatureUnlockPreset.UnlockSignal, OnFeatureUnlocked);

    void OnFeatureUnlocked(FeatureUnlockPreset preset)
    {
        if (MainScreenController.IsCovered || !Interruptions.MayBegin(preset.FeatureName.Term)
            || preset.IsStillTrue != null && !Interruptions.IsPlayerAtBoard)
        {
            ScaleIn(preset.FlyInTarget);
            StartRoutine(PresentLater(preset));
            return;
        }
        if (preset.HideTargetUntilAnimFinished) preset.FlyInTarget.LocalScale = default;
        Present(preset);
    }

    IEnumerator PresentLater(FeatureUnlockPreset preset)
    {
        while (!Interruptions.MayBegin(preset.FeatureName.Term) || !Interruptions.IsPlayerAtBoard) yield return null;
        if (preset.IsStillTrue?.Invoke() != false && preset.FlyInTarget != null && preset.FlyInTarget.ActiveInHierarchy) Present(preset);
    }

    void Present(FeatureUnlockPreset preset)
    {
        AGame.Service<ISequencer>()!.Append(
        [
            new FeatureUnlockSequenceAction(() => AnimateIn(preset, preset.LayoutPresetOverride ?? DefaultLayoutPreset)),
            new WaitForTapSequenceAction(),
            new FeatureUnlockSequenceAction(() => AnimateOut(preset.FlyInTarget.OrNull())),
        ], SequencerTracks.PopUps);
    }

    Tween AnimateIn(FeatureUnlockPreset preset, FeatureUnlockAnimLayoutPreset layout) => new TweenSequence()
        .CallAt(0, () => Begin(preset, layout))
        .Insert(0, BgCanvasGroup.TweenAlpha(1, 0.5f))
        .Insert(0, BgBar.TweenScaleY(layout.BgBar.Scale.Y, Frames(20)).WithEase(Eases.OutBack))
        .CallAt(Frames(20), EmitConfetti)
        .Insert(Frames(20), Icon.Object.TweenScale(layout.Icon.Scale.X * preset.FeatureIconScale, Frames(19)))
        .Insert(Frames(30), Title.Object.TweenScaleX(layout.Title.Scale.X, Frames(20)))
        .Insert(Frames(35), Subtitle.Object.TweenScaleX(layout.Subtitle.Scale.X, Frames(20)))
        .Append(TapToContinueText.TweenAlpha(1, 0.33f))
        .WithTarget(this);

    /// <summary>Sets the texts and the icon of the banner for a new feature, and blocks clicks on the game below it.</summary>
    void Begin(FeatureUnlockPreset preset, FeatureUnlockAnimLayoutPreset layout)
    {
        SetInitialState(layout);
        Pointer.Cancel();
        Interruptions.Begin(preset.FeatureName.Term);
        Title.Term = preset.FeatureName.Term;
        Subtitle.Term = preset.SubtitleUnlockedTermOverride?.Term ?? SubtitleTermUnlocked;
        Icon.Sprite = preset.FeatureIcon;
        Content.Active = BgCanvasGroup.BlocksPointer = true;
        Background.CreateBackground();
        HideCurrencies(true);
    }

    /// <summary>
    /// Prepares the animation of the banner for a new feature: moves all parts to their final positions, but makes them invisible.
    /// </summary>
    public void SetInitialState(FeatureUnlockAnimLayoutPreset layout)
    {
        ApplyLayoutPreset(layout);
        BgBar.LocalScale = BgBar.LocalScale with { Y = 0 };
        foreach (var text in (SceneObject[])[Title.Object, Subtitle.Object]) text.LocalScale = text.LocalScale with { X = 0 };
        Icon.Object.LocalScale = default;
        (BgCanvasGroup.Alpha, BgCanvasGroup.BlocksPointer) = (0, false);
        foreach (var graphic in (Graphic[])[Glow, TapToContinueText]) graphic.SetAlpha(0);
    }

    public void ApplyLayoutPreset(FeatureUnlockAnimLayoutPreset layout)
    {
        layout.BgBar.ApplyTo(BgBar);
        layout.Icon.ApplyTo(Icon.Object);
        layout.Title.ApplyTo(Title.Object);
        layout.Subtitle.ApplyTo(Subtitle.Object);
        layout.Glow.ApplyTo(Glow.Object);
        Subtitle.Object.Active = layout.SubtitleActive;
    }

    void EmitConfetti()
    {
        foreach (var confetti in Confetti) confetti.Emit(20);
    }

    static void HideCurrencies(bool hide)
    {
        if (UnitorGame.ScreenMgr?.ActiveSceneController is UnitorBaseScreenController screen) screen.HidesCurrencies = hide;
    }

    /// <param name="target">The object to which the feature's icon flies; null if a change of the game mode has destroyed this
    /// object.</param>
    Tween AnimateOut(SceneObject? target)
    {
        SceneObject icon = Icon.Object, glow = Glow.Object;
        glow.Position = target?.Position ?? icon.Position;
        glow.LocalScale = new(1);
        return new TweenSequence()
            .Insert(0, TapToContinueText.TweenAlpha(0, 0.1f))
            .Insert(0, Title.Object.TweenScaleY(0, Frames(9)))
            .Insert(0, Subtitle.Object.TweenScaleY(0, Frames(9)))
            .Insert(Frames(5), BgBar.TweenScaleY(0, Frames(9)))
            .Insert(Frames(5), BgCanvasGroup.TweenAlpha(0, 0.35f).OnComplete(() => BgCanvasGroup.BlocksPointer = false))
            .Insert(0, icon.TweenPosition(glow.Position, Frames(20)).WithEase(Eases.InCubic))
            .Insert(0, icon.TweenScale(0.3f, Frames(17)))
            .CallAt(Frames(20), () => ScaleIn(target))
            .CallAt(Frames(23), () => icon.LocalScale = default)
            .Insert(Frames(30), glow.TweenScale(1.2f, Frames(4)))
            .Insert(Frames(30), Glow.TweenAlpha(1, Frames(4)))
            .Insert(Frames(34), glow.TweenScale(2, Frames(18)))
            .Insert(Frames(34), Glow.TweenAlpha(0, Frames(18)))
            .Call(End)
            .WithTarget(this);
    }

    static void ScaleIn(SceneObject? target)
    {
        if (target == null) return;
        target.LocalScale = default;
        target.TweenScale(1, 0.3f).WithEase(Eases.OutBack);
    }

    void End()
    {
        Background.ReleaseBackground();
        Content.Active = false;
        HideCurrencies(false);
    }

    /// <summary>Converts a number of frames to seconds, at 60 frames per second.</summary>
    static float Frames(int count) => count / 60f;
}
