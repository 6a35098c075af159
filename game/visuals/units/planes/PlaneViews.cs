namespace Game;

/// <summary>One part twice: bare, and over that painted.</summary>
public sealed record PartView(Image BaseLayer, Image PaintLayer);

/// <summary>A plane seen from one side, put together from parts.</summary>
public abstract class APlaneView : AUnitView
{
    PlaneWingView? _wingLeft, _wingRight;

    /// <summary>The bare body, below its paint.</summary>
    public required Image Body { get; init; }
    public required Image BodyPaint { get; init; }

    /// <summary>All other paint keeps step with it.</summary>
    public required PaintAnim BodyPaintAnim { get; init; }
    public required SceneObject WingParentLeft { get; init; }
    public required SceneObject WingParentRight { get; init; }

    /// <summary>None on a body without a place for it.</summary>
    public PartView? Propeller { get; init; }
    public required PartView Tail { get; init; }
    public PlaneDetailsView? Details { get; init; }

    /// <summary>Something stands on this body.</summary>
    public bool HasTopAttachment { get; init; }

    /// <summary>None on a plane without that wing.</summary>
    public PlaneWingView? WingLeftView => _wingLeft;

    /// <inheritdoc cref="WingLeftView"/>
    public PlaneWingView? WingRightView => _wingRight;

    public abstract UnitViewType GetViewType();

    public sealed override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is PlaneSkinDefinition plane) ApplySkin(plane);
    }

    public virtual void ApplySkin(PlaneSkinDefinition skin)
    {
        skin.BodyMaterial.ApplyTo(BodyPaint);
        Apply(Propeller, skin.Propeller, skin.PropellerMaterial ?? skin.BodyMaterial);
        Apply(Tail, skin.Tail, skin.TailMaterial ?? skin.BodyMaterial);
        Details.OrNull()?.ApplySkin(skin.DetailColors, skin.BodyMaterial, BodyPaintAnim);
        SetTemplateInstance(ref _wingLeft, skin.Wings?.GetLeftWingTemplate(GetViewType()), WingParentLeft);
        SetTemplateInstance(ref _wingRight, skin.Wings?.GetRightWingTemplate(GetViewType()), WingParentRight);
        _wingLeft.OrNull()?.ApplySkin(skin.WingsSkin, skin.BodyMaterial, BodyPaintAnim);
        _wingRight.OrNull()?.ApplySkin(skin.WingsSkin, skin.BodyMaterial, BodyPaintAnim);
    }

    void Apply(PartView? view, PlanePartDefinition? part, UnitMaterial material)
    {
        if (view == null) return;
        var sprite = part?.GetSprite(GetViewType());
        Apply(view.BaseLayer, sprite);
        Apply(view.PaintLayer, sprite, material);
    }
}

/// <summary>Can be built and sprayed.</summary>
public sealed class PlaneViewInSlot : APlaneView
{
    public required Spray Spray { get; init; }

    public override UnitViewType GetViewType() => UnitViewType.FrontInSlot;

    public override void ApplySkin(PlaneSkinDefinition skin)
    {
        base.ApplySkin(skin);
        Spray.SetColor(skin.BodyMaterial.Color);
    }

    public override void SkipAllAnimations()
    {
        base.SkipAllAnimations();
        Spray.SetSprayActive(false);
    }
}

public sealed class PlaneViewOnTrack : APlaneView
{
    public override UnitViewType GetViewType() => UnitViewType.TopOnTrack;
}

public sealed class PlaneWingView : AMultiColorableView;

/// <summary>What is painted on a plane: stripes, windows and bellies.</summary>
public sealed class PlaneDetailsView : AMultiColorableView;
