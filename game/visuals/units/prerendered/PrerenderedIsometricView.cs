namespace Game;

/// <summary>Shows a unit with all its layers, as large as it is beside the others.</summary>
public sealed class PrerenderedIsometricView : PrerenderedUnitFrontView
{
    /// <summary>On the animator of the layer behind.</summary>
    public const string IsLit = "IsLit";

    readonly List<SceneObject> _wheels = [];

    /// <summary>All of them, round the unit's foot.</summary>
    public required SceneObject Layers { get; init; }
    public required Image Shadow { get; init; }
    public required Image BgLayer { get; init; }
    public required Image FgLayer { get; init; }
    public required Animator BgAnimator { get; init; }

    /// <summary>Where wheels come, before the picture and behind it.</summary>
    public required SceneObject NearWheels { get; init; }
    public required SceneObject FarWheels { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        if (skin is not PreRenderedIsometricUnitSkinDefinition unit) return;
        Layers.LocalScale = new(unit.ScaleOnCanvas);
        Apply(Shadow, unit.CustomShadow);
        Apply(BgLayer, unit.SpriteBgLayer);
        Apply(FgLayer, unit.SpriteFgLayer);
        BgAnimator.Set(IsLit, unit.IsBgLayerLit);
        foreach (var wheel in _wheels) Pools.BuildTemplates.Despawn(wheel);
        _wheels.Clear();
        foreach (var attachment in unit.WheelAttachments)
        {
            var wheel = Pools.BuildTemplates.Spawn(attachment.Template, attachment.Side == WheelSide.Near ? NearWheels : FarWheels);
            wheel.AnchorMin = wheel.AnchorMax = attachment.ViewportPosition;
            wheel.LocalScale = new(attachment.Scale);
            _wheels.Add(wheel);
        }
    }

    protected override Sprite GetSprite(AUnitSkinDefinition skin) =>
        skin is PreRenderedIsometricUnitSkinDefinition unit ? unit.Picture : base.GetSprite(skin);

    /// <summary>Whoever shows the finished unit gives it a shadow of its own.</summary>
    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        Shadow.Object.Active = false;
    }
}
