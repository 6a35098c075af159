namespace Game;

/// <summary>Shows a unit with all its layers, as large as it is beside the others.</summary>
public sealed class PrerenderedIsometricView : PrerenderedUnitFrontView
{
    /// <summary>On the animator of the layer behind.</summary>
    public const string IsLit = "IsLit";

    /// <summary>All of them, round the unit's foot.</summary>
    public required SceneObject Layers { get; init; }
    public required Image Shadow { get; init; }
    public required Image BgLayer { get; init; }
    public required Image FgLayer { get; init; }
    public required Animator BgAnimator { get; init; }

    /// <summary>As many as any unit has.</summary>
    public required IReadOnlyList<Image> Wheels { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        base.ApplySkin(skin, number);
        if (skin is not PreRenderedIsometricUnitSkinDefinition unit) return;
        Layers.LocalScale = new(unit.ScaleWeight);
        Apply(Shadow, unit.CustomShadow);
        Apply(BgLayer, unit.SpriteBgLayer);
        Apply(FgLayer, unit.SpriteFgLayer);
        BgAnimator.Set(IsLit, unit.IsBgLayerLit);
        for (int i = 0; i < Wheels.Count; i++)
        {
            var wheel = unit.WheelAttachments.ElementAtOrDefault(i);
            Apply(Wheels[i], wheel?.Picture);
            if (wheel == null) continue;
            var place = Wheels[i].Object;
            place.AnchorMin = place.AnchorMax = wheel.ViewportPosition;
            place.SizeDelta = wheel.Scale * Layers.Size;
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
