namespace Game;

/// <summary>Darkens the screen except for a hole with soft edges, which shows the objects of a tutorial step.</summary>
public sealed class TutorialSpotlightController : Component
{
    /// <summary>The opacity of the shadow with which tutorials darken the screen, from 0 to 1.</summary>
    public static readonly RemoteConfigField<float> ShadowAlpha = new("tutorial_shadow_alpha", 0.5f, from: 0, to: 1);

    readonly List<SceneObject> _targets = [];
    Area _startArea;
    float _moveProgress = 1;

    /// <summary>The dark image that covers the whole screen, except for a hole around the objects of the tutorial step.</summary>
    public required Image Shadow { get; init; }
    public Color ShadowColor => Shadow.Color with { A = ShadowAlpha };

    /// <summary>The material of <see cref="Shadow"/>. It leaves out a hole around the objects of the tutorial step.</summary>
    public Material HoleMaterial { get; } = Material.Spotlight();

    /// <summary>
    /// An invisible object that covers the highlighted objects. The dark overlay of the tutorial has a hole there: a circle around this
    /// object, or a rounded rectangle if <see cref="MaxCornerRadius"/> is at least 1.
    /// </summary>
    public required SceneObject HoleTransform { get; init; }

    /// <summary>The width of the soft edge around the hole in the tutorial's dark overlay, in units of the 720 × 1280 layout.</summary>
    public float Feather { get; init; } = 2;

    // the seconds that the tutorial's dark overlay takes to fade in, to fade out, and to move its transparent hole to other objects
    public float FocusAnimDuration { get; init; } = 1.5f;
    public float UnfocusAnimDuration { get; init; } = 0.05f;
    public float MoveAnimDuration { get; init; } = 0.3f;

    /// <summary>How far the tutorial's dark overlay is faded in, from 0 (invisible) to 1.</summary>
    public float Focus
    {
        get;
        set
        {
            field = HoleMaterial["_Focus"] = value;
            Shadow.Object.Active = value > 0;
        }
    }

    /// <summary>
    /// The canvas whose scale applies to <see cref="MaxCornerRadius"/>. By default, the nearest canvas among the parents of this component.
    /// </summary>
    public Canvas? ParentCanvas { get; set; }

    /// <summary>
    /// The limit for the corner radius of the hole in the tutorial's dark overlay, in canvas units. A value below 1 means no limit, which
    /// makes the hole a circle.
    /// </summary>
    public float MaxCornerRadius { get; set; }

    protected override void OnCreated()
    {
        Shadow.Material = HoleMaterial;
        HoleMaterial["_Thickness"] = Feather;
        Focus = 0;
        if (ParentCanvas == null) ParentCanvas = GetComponentInParent<Canvas>();
    }

    /// <summary>
    /// Moves the hole in the tutorial's dark overlay to the targets, and lets it follow them. Has no effect while the targets have no size.
    /// </summary>
    public void FocusAt(List<SceneObject> targets)
    {
        if (targets.SequenceEqual(_targets) || GetBounds(targets).IsEmpty) return;
        StartAnimation(targets);
        MoveHole();
    }

    protected override void OnLateFrame()
    {
        if (_targets.Count > 0) MoveHole();
    }

    void MoveHole()
    {
        var area = GetBounds(_targets);
        if (area.IsEmpty) return;
        float progress = Eases.InOutCubic(_moveProgress);
        HoleTransform.MatchPosition(new Area(
            float.Lerp(_startArea.Left, area.Left, progress), float.Lerp(_startArea.Bottom, area.Bottom, progress),
            float.Lerp(_startArea.Right, area.Right, progress), float.Lerp(_startArea.Top, area.Top, progress)));
        UpdateShader();
    }

    void StartAnimation(List<SceneObject> targets)
    {
        _targets.Clear();
        _targets.AddRange(targets);
        Tweens.Kill(this);
        _startArea = HoleTransform.GetScreenRect();
        _moveProgress = 1;
        if (Focus > 0)
        {
            _moveProgress = 0;
            Tween.To(() => _moveProgress, progress => _moveProgress = progress, 1, MoveAnimDuration).WithEase(Eases.Linear).WithTarget(this);
        }
        Tween.To(() => Focus, focus => Focus = focus, 1, FocusAnimDuration).WithEase(Eases.OutCubic).WithTarget(this);
    }

    public void Unfocus()
    {
        _targets.Clear();
        Tweens.Kill(this);
        if (Focus > 0) Tween.To(() => Focus, focus => Focus = focus, 0, UnfocusAnimDuration).WithEase(Eases.InCubic).WithTarget(this);
    }

    static Area GetBounds(List<SceneObject> targets)
    {
        var all = new Area(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        foreach (var target in targets)
        {
            if (target.OrNull() == null) continue;
            var area = target.GetScreenRect();
            all = new(
                MathF.Min(all.Left, area.Left), MathF.Min(all.Bottom, area.Bottom),
                MathF.Max(all.Right, area.Right), MathF.Max(all.Top, area.Top));
        }
        return all;
    }

    void UpdateShader()
    {
        var hole = HoleTransform.GetScreenRect();
        var (middle, half) = (hole.Centre - Screen.Size / 2, hole.Size / 2);
        float radius = half.Length(), maxRadius = MaxCornerRadius * ParentCanvas!.ScaleFactor;
        Shadow.Color = ShadowColor;
        (HoleMaterial["_ElongationX"], HoleMaterial["_ElongationY"]) = (0, 0);
        if (MaxCornerRadius >= 1)
        {
            radius = MathF.Min(radius, maxRadius);
            (HoleMaterial["_ElongationX"], HoleMaterial["_ElongationY"]) = (MathF.Max(half.X - radius, 0), MathF.Max(half.Y - radius, 0));
        }
        (HoleMaterial["_CenterX"], HoleMaterial["_CenterY"], HoleMaterial["_Radius"]) = (middle.X, middle.Y, radius);
    }
}
