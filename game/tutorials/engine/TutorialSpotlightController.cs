namespace Game;

/// <summary>Leaves a soft hole round what a step is about, and darkens the rest of the screen.</summary>
public sealed class TutorialSpotlightController : Component
{
    const float FocusAnimDuration = 1.5f, UnfocusAnimDuration = 0.05f, MoveAnimDuration = 0.3f, Feather = 2;

    /// <summary>How dark lessons make the screen.</summary>
    public static readonly RemoteSwitch<float> ShadowAlpha = new("tutorial_shadow_alpha", 0.5f, from: 0, to: 1);

    readonly Material _hole = Material.Spotlight();
    readonly List<SceneObject> _targets = [];
    Area _shown, _from;
    float _focus, _way = 1;

    /// <summary>Lies over the whole screen, in the colour of the shadow.</summary>
    public required Image Shadow { get; init; }

    /// <summary>In canvas units. Below 1 the hole is a circle.</summary>
    public float MaxCornerRadius { get; set; }

    protected override void OnCreated()
    {
        Shadow.Material = _hole;
        _hole["_Thickness"] = Feather;
        SetFocus(0);
    }

    /// <summary>To be called in every frame, for the hole follows its targets. What has no size yet is waited for.</summary>
    public void FocusAt(List<SceneObject> targets)
    {
        var area = Enclose(targets);
        if (area.IsEmpty) return;
        if (!targets.SequenceEqual(_targets)) Begin(targets);
        float way = Eases.InOutCubic(_way);
        _shown = new(
            float.Lerp(_from.Left, area.Left, way), float.Lerp(_from.Bottom, area.Bottom, way),
            float.Lerp(_from.Right, area.Right, way), float.Lerp(_from.Top, area.Top, way));
        UpdateShader();
    }

    void Begin(List<SceneObject> targets)
    {
        _targets.Clear();
        _targets.AddRange(targets);
        Tweens.Kill(this);
        (_from, _way) = (_shown, 1);
        if (_focus > 0)
        {
            _way = 0;
            Tween.To(() => _way, way => _way = way, 1, MoveAnimDuration).By(Eases.Linear).For(this);
        }
        Tween.To(() => _focus, SetFocus, 1, FocusAnimDuration).By(Eases.OutCubic).For(this);
    }

    public void Unfocus()
    {
        _targets.Clear();
        Tweens.Kill(this);
        if (_focus > 0) Tween.To(() => _focus, SetFocus, 0, UnfocusAnimDuration).By(Eases.InCubic).For(this);
    }

    void SetFocus(float focus)
    {
        _focus = _hole["_Focus"] = focus;
        Shadow.Object.Active = focus > 0;
    }

    static Area Enclose(List<SceneObject> targets)
    {
        var all = new Area(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        foreach (var target in targets)
        {
            var area = target.GetScreenRect();
            all = new(
                MathF.Min(all.Left, area.Left), MathF.Min(all.Bottom, area.Bottom),
                MathF.Max(all.Right, area.Right), MathF.Max(all.Top, area.Top));
        }
        return all;
    }

    void UpdateShader()
    {
        var (middle, half) = (_shown.Middle - Screen.Size / 2, _shown.Size / 2);
        float radius = half.Length(), mostRadius = MaxCornerRadius * Object.WorldScale.X;
        (_hole["_ElongationX"], _hole["_ElongationY"]) = (0, 0);
        if (MaxCornerRadius >= 1)
        {
            radius = MathF.Min(radius, mostRadius);
            (_hole["_ElongationX"], _hole["_ElongationY"]) = (MathF.Max(half.X - radius, 0), MathF.Max(half.Y - radius, 0));
        }
        (_hole["_CenterX"], _hole["_CenterY"], _hole["_Radius"]) = (middle.X, middle.Y, radius);
    }
}
