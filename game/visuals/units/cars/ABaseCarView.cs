using Game.Visuals.Skins;
using Game.Visuals.Units.Paint;

namespace Game.Visuals.Units.Cars;

/// <summary>A car seen from one side. Front and rear are F and R, left and right are L and R.</summary>
public abstract class ABaseCarView : AUnitView
{
    readonly List<Image> _bodyDetailLayers = [];
    readonly List<SceneObject> _mountedDetails = [];

    public required Image Bumper { private get; init; }
    public required Image Exhaust { private get; init; }
    public required Image OldBody { private get; init; }
    public required Image NewBody { protected get; init; }

    /// <summary>The lowest layer on the body. The others are copies of its template beside it, made when a car first needs them.</summary>
    public required Image BodyDetail { private get; init; }
    public required Template<Image> BodyDetailTemplate { private get; init; }

    /// <summary>The layers that are put on the body. The others are nothing but paint.</summary>
    public IReadOnlyList<SceneObject> MountedDetails => _mountedDetails;

    /// <summary>Of the body. Painted details keep step with it.</summary>
    public PaintAnim? PaintAnim { private get; init; }

    public required Image WheelFL { private get; init; }
    public required Image WheelFR { private get; init; }
    public required Image WheelRL { private get; init; }
    public required Image WheelRR { private get; init; }
    public Image? WheelFDetail { private get; init; }
    public Image? WheelRDetail { private get; init; }

    /// <summary>From the side that this view shows.</summary>
    protected abstract Sprite? GetSprite(CarPartSprites? sprites);

    public sealed override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is CarSkinDefinition car) ApplySkin(car, number);
    }

    protected virtual void ApplySkin(CarSkinDefinition skin, Sprite? number)
    {
        Apply(Bumper, skin.FrontAttachment, skin.FrontAttachmentMaterial);
        Apply(Exhaust, skin.BackAttachment, skin.BackAttachmentMaterial);
        OldBody.Sprite = GetSprite(skin.Build?.BodySpritesOld);
        Apply(NewBody, GetSprite(skin.Build?.BodySpritesNew), skin.BodyMaterial);
        ApplyBodyDetails(skin.BodyDetailLayers);
        foreach (var wheel in (ReadOnlySpan<Image>)[WheelFL, WheelFR, WheelRL, WheelRR]) Apply(wheel, skin.Wheel, skin.WheelMaterial);
        Apply(WheelFDetail, skin.WheelDetail, skin.WheelDetailMaterial);
        Apply(WheelRDetail, skin.WheelDetail, skin.WheelDetailMaterial);
    }

    void Apply(Image? image, CarPartDefinition? part, UnitMaterial? material) => Apply(image, GetSprite(part?.Sprites), material);

    void ApplyBodyDetails(IReadOnlyList<CarSkinDefinition.BodyDetailLayer> details)
    {
        int count = 0;
        _mountedDetails.Clear();
        foreach (var (detail, material) in details)
        {
            bool isPainted = detail.IsAffectedByPaintMask;
            int first = count;
            if (isPainted && GetUnpainted(detail) is { } bare) Apply(GetLayer(count++, reactsToPaint: false), bare, UnitMaterial.Plain);
            bool isMounted = !isPainted || count > first;
            Apply(GetLayer(count++, isPainted), detail, material);
            for (int i = first; isMounted && i < count; i++) _mountedDetails.Add(_bodyDetailLayers[i].Object);
        }
        for (int i = count; i < _bodyDetailLayers.Count; i++) _bodyDetailLayers[i].Enabled = false;
        if (count == 0) BodyDetail.Enabled = false;
    }

    /// <summary>What is seen of a detail before it is painted.</summary>
    protected virtual Sprite? GetUnpainted(CarBodyDetailDefinition detail) => null;

    Image GetLayer(int index, bool reactsToPaint)
    {
        if (_bodyDetailLayers.Count == 0) _bodyDetailLayers.Add(BodyDetail);
        if (index == _bodyDetailLayers.Count) _bodyDetailLayers.Add(BodyDetailTemplate.Copy(BodyDetail.Object.Parent));
        var layer = _bodyDetailLayers[index];
        layer.Enabled = true;
        if (PaintAnim != null && layer.Get<LinkedPaintAnim>() is { } paint)
        {
            paint.Enabled = reactsToPaint;
            paint.Link(PaintAnim);
        }
        return layer;
    }
}
