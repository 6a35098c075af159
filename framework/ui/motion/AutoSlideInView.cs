using System.Numerics;

namespace Framework;

/// <summary>
/// Slides an element in when its window is shown, and out when the window closes. Several elements slide in one after another, from the
/// upper left of the screen to the lower right. They slide out in reverse order.
/// </summary>
public sealed class AutoSlideInView : AViewBehaviour
{
    static readonly RemoteFlag RevealAnims = new("use_window_reveal_anims", false);
    static readonly PerRun<SlideWave> SlideIns = new(() => new(0.1f, static (element, offset) => element.TweenSlideIn(offset)));
    static readonly PerRun<SlideWave> SlideOuts = new(() => new(0.05f, static (element, offset) => element.TweenSlideOut(offset)));

    BaseWindowController? _parentWindow;

    /// <summary>Whether elements of windows slide in and out: the remote value "use_window_reveal_anims".</summary>
    public static bool UseWindowRevealAnims => RevealAnims;

    public required SlideIn SlideIn { get; init; }

    /// <summary>The element that slides in first waits at most this many seconds, even if its calculated delay is longer.</summary>
    public float FirstSlideInDelay { get; init; } = 0.3f;

    /// <summary>The additional delay of elements at the right edge of the screen (x) and at the lower edge (y), in seconds.</summary>
    public Vector2 MultiplierByAxis { get; init; } = new(0.45f, 0.8f);
    public float ExtraSlideInDelay { get; init; }

    protected internal override void OnLinked(IParentViewBehaviour parentViewBehaviour)
    {
        _parentWindow = GetRootParentViewBehaviour<IRootParentBehaviour>() as BaseWindowController;
        _parentWindow.OrNull()?.SignalOnWindowClosing.AddListener(SlideOut);
    }

    protected internal override void OnUnlinked()
    {
        _parentWindow.OrNull()?.SignalOnWindowClosing.RemoveListener(SlideOut);
        _parentWindow = null;
    }

    protected override void OnShow()
    {
        if (!UseWindowRevealAnims) return;
        SlideIn.SetStateOut();
        AGame.Instance?.InvokeNextFrame(() =>
        {
            if (this == null) return;
            InitDelays();
            SlideIns.Value.Join(SlideIn, SlideIn.SlideInDelay, FirstSlideInDelay);
        });
    }

    void SlideOut()
    {
        if (!UseWindowRevealAnims) return;
        InitDelays();
        SlideOuts.Value.Join(SlideIn, SlideIn.SlideOutDelay, firstDelay: 0);
    }

    /// <summary>Calculates how long the element waits before it slides in or out. That depends on its position on the screen.</summary>
    public void InitDelays()
    {
        if (Object.GetComponentInParents<Canvas>() is not { } canvas) return;
        Area screen = canvas.Object.ToScreenSpaceRect(), area = SlideIn.Object.ToScreenSpaceRect();
        var position = (area.Centre - screen.BottomLeft) / screen.Size;
        var way = new Vector2(MathHelper.Saturate(position.X), MathHelper.Saturate(position.Y));
        SlideIn.SlideInDelay = ExtraSlideInDelay + Vector2.Dot(way, MultiplierByAxis);
        SlideIn.SlideOutDelay = (Vector2.Dot(Vector2.One - way, MultiplierByAxis) - ExtraSlideInDelay) / 2;
    }
}
