using System.Globalization;

namespace Game;

/// <param name="GameModeSkin">The skin of the game mode in which the unit was discovered.</param>
/// <param name="Economy">The economy of the game mode in which the unit was discovered.</param>
public sealed record NewUnitDiscoveredContext(int NewUnitLevel, AGameModeSkin GameModeSkin, Economy Economy);

/// <summary>Presents a unit that the player has just discovered, with an animation that assembles the unit.</summary>
public sealed class NewUnitDiscoveredWindowController : WindowControllerExtended
{
    static readonly RemoteFlag AllowSkipMergeAnim = new("allow_skip_merge_anim", true);

    NewUnitDiscoveredContext? _context;
    BuildAnimTemplate? _buildAnim;
    AUnitView? _unitView;

    public required TemplateSwitcher BuildAnimTemplateSwitcher { get; init; }

    /// <summary>The rearmost image of the window's background. Skins can change its colour.</summary>
    public required Image BgBase { get; init; }
    public required Image BgGradient { get; init; }
    public required IReadOnlyList<Image> GlowImages { get; init; }
    public required Particles GlowParticles { get; init; }

    /// <summary>
    /// The button that closes the window. Hidden until the new unit is assembled, unless the player may skip that animation.
    /// </summary>
    public required SceneObject CloseButton { get; init; }

    /// <summary>The hand that points at the close button when the new unit has been assembled.</summary>
    public required HelpHandController CloseHint { get; init; }

    /// <summary>The object at which the hand points when the new unit has been assembled; null for the close button.</summary>
    public SceneObject? CloseHintTarget { get; init; }

    /// <summary>
    /// The seconds between the end of the animation that assembles the new unit, and the hand that points at the close button.
    /// </summary>
    public float CloseHintDelay { get; init; } = 1;

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        CloseButton.Active = CloseWindowOnBackPress = AllowSkipMergeAnim;
        var mode = GameMode.Current!;
        _context = context as NewUnitDiscoveredContext
            ?? new(mode.Economy.CurrentLastUnitLevelDiscovered, mode.GameModeSkin, mode.Economy);
        var (level, skin, economy) = _context;
        _buildAnim = BuildAnimTemplateSwitcher.SetCurrentInstance<BuildAnimTemplate>(skin.UnitBuildAnimTemplate)!;
        Show(_buildAnim, mode);

        var unit = skin.GetUnitSkinByLevel(level);
        skin.ReskinNewUnitDiscoveredWindow(unit, this);
        _unitView = SpawnBuildTemplate(skin.GetUnitBuildAnimTemplate(unit)!);
        _unitView.ApplySkin(unit, skin.GetRoofNumber(unit));
        _buildAnim.BuildAnimController.InitializeForUnit(unit, _unitView, _unitView.Get<Animator>());
        Subscribe(_buildAnim.BuildAnimController.SignalOnComplete, OnBuildAnimComplete);
        Sound.Play(mode.GameModeSkin.SoundModel.MergeEffectInWindow);
    }

    /// <summary>Adds a unit to the animation of the window. The caller has to remove this unit when the window closes.</summary>
    public AUnitView SpawnBuildTemplate(Template template) =>
        Pools.BuildTemplates.Spawn(template, _buildAnim!.BuildWrapper).Get<AUnitView>()!;

    void Show(BuildAnimTemplate anim, GameMode mode)
    {
        var (level, skin, economy) = _context!;
        AUnitSkinDefinition unit = skin.GetUnitSkinByLevel(level), old = skin.GetUnitSkinByLevel(level - 1);
        anim.OldUnit1.Sprite = anim.OldUnit2.Sprite = old.GetFrontSprite();
        foreach (var label in anim.OldLevels) label.Text = (level - 1).ToString(CultureInfo.InvariantCulture);
        anim.UnitLevel.Text = level.ToString(CultureInfo.InvariantCulture);
        anim.UnitName.Text = unit.DisplayName;
        anim.UnitNameImage.OrNull()?.SetSprite(unit.NameSprite);
        double earnings = economy.GetUnitDefinition(level).EarningsPerSec;
        anim.EarningsPerSecond.SetCurrency(new CurrencyAmount(mode.PrimaryCurrency, earnings));
        anim.NextUnit.Sprite = skin.GetUnitSkinByLevel(level + 1).GetFrontSprite();
        anim.NextCard.Active = level < mode.Definition.GetMaxUnitLevel();
    }

    void OnBuildAnimComplete()
    {
        _buildAnim!.MergeAnim.Trigger("Complete");
        Sound.Play(GameMode.Current!.GameModeSkin.SoundModel.SuccessCelebration);
        CloseButton.Active = CloseWindowOnBackPress = true;
        var target = CloseHintTarget.OrNull() ?? CloseButton;
        this.InvokeAfterTime(() => CloseHint.ShowTapGuide(target, AHandController.GetTapPosition(target)), CloseHintDelay);
    }

    protected override void OnWindowClosed(bool onPreload)
    {
        base.OnWindowClosed(onPreload);
        if (_buildAnim == null) return;
        StopRoutines();
        CloseHint.CancelRunningSequence();
        _buildAnim.MergeAnim.Trigger("Reset");
        Pools.BuildTemplates.Despawn(_unitView!.Object);
        _context!.GameModeSkin.UnReskinNewUnitDiscoveredWindow(this);
        _buildAnim = null;
    }
}
