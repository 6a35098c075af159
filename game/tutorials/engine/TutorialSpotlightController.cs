namespace Game;

/// <summary>Leaves a soft hole round what a step is about, and darkens the rest of the screen.</summary>
public sealed class TutorialSpotlightController : Component
{
    /// <summary>How dark lessons make the screen.</summary>
    public static readonly RemoteConfigField<float> ShadowAlpha = new("tutorial_shadow_alpha", 0.5f, from: 0, to: 1);

    readonly List<SceneObject> _targets = [];
    Area _from;
    float _way = 1;

    /// <summary>Lies over the whole screen.</summary>
    public required Image Shadow { get; init; }
    public Color ShadowColor => Shadow.Color with { A = ShadowAlpha };

    /// <summary>Draws the shadow with its hole.</summary>
    public Material HoleMaterial { get; } = Material.Spotlight();

    /// <summary>Lies where the hole is.</summary>
    public required SceneObject HoleTransform { get; init; }

    /// <summary>How soft the edge is, in pixels.</summary>
    public float Feather { get; init; } = 2;

    // In seconds.
    public float FocusAnimDuration { get; init; } = 1.5f;
    public float UnfocusAnimDuration { get; init; } = 0.05f;
    public float MoveAnimDuration { get; init; } = 0.3f;

    /// <summary>From 0, without any shadow, to 1.</summary>
    public float Focus
    {
        get;
        set
        {
            field = HoleMaterial["_Focus"] = value;
            Shadow.Object.Active = value > 0;
        }
    }

    /// <summary>The corners are as large as they would be there.</summary>
    public Canvas? ParentCanvas { get; set; }

    /// <summary>In canvas units. Below 1 the hole is a circle.</summary>
    public float MaxCornerRadius { get; set; }

    protected override void OnCreated()
    {
        Shadow.Material = HoleMaterial;
        HoleMaterial["_Thickness"] = Feather;
        Focus = 0;
        if (ParentCanvas == null) ParentCanvas = GetComponentInParent<Canvas>();
    }

    /// <summary>Lights them up, and goes on doing so wherever they move. Targets that have no size yet leave the light where it is.</summary>
    public void FocusAt(List<SceneObject> targets)
    {
        if (targets.SequenceEqual(_targets) || Enclose(targets).IsEmpty) return;
        Begin(targets);
        Follow();
    }

    protected override void OnLateFrame()
    {
        if (_targets.Count > 0) Follow();
    }

    void Follow()
    {
        var area = Enclose(_targets);
        if (area.IsEmpty) return;
        float way = Eases.InOutCubic(_way);
        HoleTransform.MatchPosition(new Area(
            float.Lerp(_from.Left, area.Left, way), float.Lerp(_from.Bottom, area.Bottom, way),
            float.Lerp(_from.Right, area.Right, way), float.Lerp(_from.Top, area.Top, way)));
        UpdateShader();
    }

    void Begin(List<SceneObject> targets)
    {
        _targets.Clear();
        _targets.AddRange(targets);
        Tweens.Kill(this);
        (_from, _way) = (HoleTransform.GetScreenRect(), 1);
        if (Focus > 0)
        {
            _way = 0;
            Tween.To(() => _way, way => _way = way, 1, MoveAnimDuration).WithEase(Eases.Linear).WithTarget(this);
        }
        Tween.To(() => Focus, focus => Focus = focus, 1, FocusAnimDuration).WithEase(Eases.OutCubic).WithTarget(this);
    }

    public void Unfocus()
    {
        _targets.Clear();
        Tweens.Kill(this);
        if (Focus > 0) Tween.To(() => Focus, focus => Focus = focus, 0, UnfocusAnimDuration).WithEase(Eases.InCubic).WithTarget(this);
    }

    static Area Enclose(List<SceneObject> targets)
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
        float radius = half.Length(), mostRadius = MaxCornerRadius * ParentCanvas!.ScaleFactor;
        Shadow.Color = ShadowColor;
        (HoleMaterial["_ElongationX"], HoleMaterial["_ElongationY"]) = (0, 0);
        if (MaxCornerRadius >= 1)
        {
            radius = MathF.Min(radius, mostRadius);
            (HoleMaterial["_ElongationX"], HoleMaterial["_ElongationY"]) = (MathF.Max(half.X - radius, 0), MathF.Max(half.Y - radius, 0));
        }
        (HoleMaterial["_CenterX"], HoleMaterial["_CenterY"], HoleMaterial["_Radius"]) = (middle.X, middle.Y, radius);
    }
}
