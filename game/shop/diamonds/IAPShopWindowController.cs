using System.Collections;

namespace Game;

public enum IAPShopTabType { Offers, Diamonds, GoldBars, Undefined }

public sealed record IAPShopWindowContext(IAPShopTabType TabToOpen);

/// <param name="Root">The object that contains the section. Must be as high as the visible area of the list.</param>
/// <param name="HintTerm">What the tutor character says while the section is visible.</param>
public sealed record IAPShopSection(IAPShopTabType Tab, SceneObject Root, GameModeTermSelector HintTerm);

/// <summary>
/// The shop for diamonds and special offers, in sections below one another. A tutor character explains the section that is visible.
/// </summary>
public sealed class IAPShopWindowController : WindowControllerExtended
{
    const float SecondsBeforeScrolling = 0.5f;

    IAPShopTabType _activeTab;
    Routine? _tutorHintAnimation, _scroll;
    bool _scrollingToTab;

    public required ScrollView Scroller { get; init; }

    /// <summary>The sections of the shop, from the top.</summary>
    public required IReadOnlyList<IAPShopSection> Sections { get; init; }

    /// <summary>The speed of scrolling to another section, in canvas units per second.</summary>
    public required float ScrollSpeed { get; init; }

    /// <summary>
    /// Scrolls to the special offers, or back to the diamonds. Visible only in the main game mode, because the other modes have no offers.
    /// </summary>
    public required Button OffersTab { get; init; }

    /// <summary>Switched on while the section of the special offers is selected.</summary>
    public required AToggleableBehaviour OffersTabInFront { get; init; }
    public required Localize TutorTextBubble { get; init; }

    /// <summary>The tutor character, which slides in from <see cref="TutorHiddenX"/> and is fully visible at x = 0.</summary>
    public required SceneObject Tutor { get; init; }
    public required float TutorHiddenX { get; init; }
    public float TutorSlideDuration { get; init; } = 2;
    public float TutorStaysFor { get; init; } = 7;

    SceneObject Content => Scroller.Content;
    IEnumerable<IAPShopSection> OpenSections => Sections.Where(section => section.Root.Active);

    protected override void OnCreated()
    {
        base.OnCreated();
        OffersTab.Clicked += OnOfferTabClicked;
        Scroller.Changed += _ => OnScrollerValueChange();
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        _activeTab = IAPShopTabType.Undefined;
        _scrollingToTab = false;
        Tutor.AnchoredPosition = new(TutorHiddenX, 0, 0);
        bool hasOffers = GameMode.Current?.IsMainGameMode == true;
        OffersTab.Object.Active = hasOffers;
        SetShopPartActive(IAPShopTabType.Offers, hasOffers);
        SelectTab((context as IAPShopWindowContext)?.TabToOpen ?? IAPShopTabType.Diamonds, scroll: false);
    }

    /// <summary>Hides the special offers until the shop is opened again.</summary>
    public void DeactivateShopPart() => SetShopPartActive(IAPShopTabType.Offers, active: false);

    void SetShopPartActive(IAPShopTabType tab, bool active)
    {
        Sections.Single(section => section.Tab == tab).Root.Active = active;
        float height = 0;
        foreach (var section in OpenSections)
        {
            MoveTo(section.Root, -height);
            height += section.Root.Size.Y;
        }
        Content.SizeDelta = Content.SizeDelta with { Y = height };
    }

    /// <param name="scroll">Whether to scroll to the section. Otherwise it is shown at once.</param>
    public void SelectTab(IAPShopTabType tab, bool scroll)
    {
        if (tab == _activeTab || _scrollingToTab || OpenSections.FirstOrDefault(section => section.Tab == tab) is not { } section) return;
        Activate(section);
        float y = -section.Root.AnchoredPosition.Y;
        if (scroll) _scroll = StartRoutine(ScrollTo(y));
        else MoveTo(Content, y);
    }

    void Activate(IAPShopSection section)
    {
        _activeTab = section.Tab;
        TutorTextBubble.Term = section.HintTerm.Term;
        OffersTabInFront.State = section.Tab == IAPShopTabType.Offers;
    }

    IEnumerator ScrollTo(float y)
    {
        _scrollingToTab = true;
        yield return Wait.Seconds(SecondsBeforeScrolling);
        for (float at; (at = Content.AnchoredPosition.Y) != y;)
        {
            float step = ScrollSpeed * Run.Clock.UnscaledDelta;
            MoveTo(Content, at + Math.Clamp(y - at, -step, step));
            yield return null;
        }
        _scrollingToTab = false;
    }

    static void MoveTo(SceneObject sceneObject, float y) => sceneObject.AnchoredPosition = sceneObject.AnchoredPosition with { Y = y };

    /// <summary>Scrolls to the special offers, or back to the diamonds if the offers are already selected.</summary>
    void OnOfferTabClicked() => SelectTab(_activeTab == IAPShopTabType.Offers ? IAPShopTabType.Diamonds : IAPShopTabType.Offers, scroll: true);

    /// <summary>Selects the section that fills most of the visible area while the player scrolls.</summary>
    void OnScrollerValueChange()
    {
        if (_scrollingToTab) return;
        for (int i = 0; i < Sections.Count; i++) // foreach would allocate an enumerator in each frame of scrolling
        {
            var section = Sections[i];
            float distance = Content.AnchoredPosition.Y + section.Root.AnchoredPosition.Y;
            if (section.Root.Active && section.Tab != _activeTab && MathF.Abs(distance) < section.Root.Size.Y / 2) Activate(section);
        }
    }

    protected override void OnWindowOpened()
    {
        base.OnWindowOpened();
        _tutorHintAnimation = StartRoutine(TutorHintAnimation());
    }

    protected override void OnWindowClosed(bool onPreload)
    {
        base.OnWindowClosed(onPreload);
        _tutorHintAnimation?.Stop();
        _scroll?.Stop();
    }

    IEnumerator TutorHintAnimation()
    {
        Tutor.TweenAnchoredX(0, TutorSlideDuration).WithEase(Eases.OutBack);
        yield return Wait.Seconds(TutorStaysFor);
        Tutor.TweenAnchoredX(TutorHiddenX, TutorSlideDuration).WithEase(Eases.InBack);
    }
}
