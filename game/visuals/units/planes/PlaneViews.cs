namespace Game;

/// <summary>The two images of one part of a plane: the unpainted part, and the paint that covers it.</summary>
public sealed record PartView(Image BaseLayer, Image PaintLayer);

/// <summary>Shows a plane from one side, assembled from its parts.</summary>
public abstract class APlaneView : AUnitView
{
    PlaneWingView? _wingLeft, _wingRight;

    /// <summary>The unpainted body, which is drawn below <see cref="BodyPaint"/>.</summary>
    public required Image Body { get; init; }
    public required Image BodyPaint { get; init; }

    /// <summary>The spray-paint animation of the plane's body. The wings and the details are painted in step with the body.</summary>
    public required PaintAnim BodyPaintAnim { get; init; }
    public required SceneObject WingParentLeft { get; init; }
    public required SceneObject WingParentRight { get; init; }

    /// <summary>The images of the propeller; null if this type of body cannot have one.</summary>
    public PartView? Propeller { get; init; }
    public required PartView Tail { get; init; }
    public PlaneDetailsView? Details { get; init; }

    /// <summary>Whether something is mounted on top of the plane's body.</summary>
    public bool HasTopAttachment { get; init; }

    /// <summary>The left wing; null if the plane has none.</summary>
    public PlaneWingView? WingLeftView => _wingLeft;

    /// <summary>The right wing; null if the plane has none.</summary>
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

/// <summary>Shows a plane from the side. The plane can be assembled and spray-painted in this view.</summary>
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

/// <summary>Shows the separately coloured details on the body of a plane, such as stripes.</summary>
public sealed class PlaneDetailsView : AMultiColorableView;
