using Engine;

namespace Framework.Render.Visuals;

/// <summary>Lets the image on its object burn: it licks to the sides and upwards, the more the higher, and stands still at its foot.</summary>
public sealed class FireSpriteSheet : Component
{
    /// <summary>After so many seconds the picture stands as at first.</summary>
    const double Round = 64;

    readonly Material _material = Material.Fire();

    public float Alpha { private get; init; } = 1;

    /// <summary>How many rows of <see cref="FireSheet"/> rise in a second.</summary>
    public float Value1 { private get; init; } = 64;

    /// <summary>How far it licks to the sides, and how far upwards.</summary>
    public float Value2 { private get; init; } = 1;
    public float Value3 { private get; init; } = 1;

    /// <summary>With which row it begins, so that two flames differ.</summary>
    public float Value4 { private get; init; }

    protected override void OnEnabled()
    {
        var image = Get<Image>()!;
        _material.SetPicture("_MainTex2", FireSheet.Picture);
        if (image.Sprite is { } flame) _material.Set("_TexcoordAtlas", flame.ShareMap);
        image.Material = _material;
        OnFrame();
    }

    protected override void OnFrame()
    {
        _material["_Alpha"] = 1 - Alpha;
        _material["_Value1"] = Value1;
        _material["_Value2"] = Value2;
        _material["_Value3"] = Value3;
        _material["_Value4"] = Value4;
        _material["_TimeS"] = Run.Clock.Scale > 1 ? 1.25f : 1;
        _material["_Time"] = (float)(Run.Clock.Now % Round);
    }

    protected override void OnDisabled() => Get<Image>()!.Material = null;
}
