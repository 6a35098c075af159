namespace Game;

/// <summary>Shows a unit with all its layers, in a size that does not depend on other visible units.</summary>
public sealed class PrerenderedIsometricView : PrerenderedUnitFrontView
{
    /// <summary>
    /// A parameter of <see cref="BgAnimator"/>: whether the layer behind the unit is a pulsating light instead of a turning wind-up key.
    /// </summary>
    public const string IsLit = "IsLit";

    readonly List<SceneObject> _wheels = [];

    /// <summary>Contains all layers of the unit. Its pivot is the unit's foot, so that scaling keeps the unit on the ground.</summary>
    public required SceneObject Layers { get; init; }
    public required Image Shadow { get; init; }
    public required Image BgLayer { get; init; }
    public required Image FgLayer { get; init; }
    public required Animator BgAnimator { get; init; }

    /// <summary>
    /// The parent object of the wheels that are drawn in front of the unit. The wheels in <see cref="FarWheels"/> are drawn behind it.
    /// </summary>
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

    /// <summary>Shows the finished unit without its shadow. Slots show the shadow separately.</summary>
    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        Shadow.Object.Active = false;
    }
}
