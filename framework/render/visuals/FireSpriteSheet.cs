namespace Framework;

/// <summary>Lets the image on its object burn: it licks to the sides and upwards, the more the higher, and stands still at its foot.</summary>
public sealed class FireSpriteSheet() : AImageEffect(Material.Fire())
{
    /// <summary>After so many seconds the picture stands as at first.</summary>
    const double Round = 64;

    /// <summary>A <see cref="Material.Fire"/> that several flames of one picture share. None for one of its own.</summary>
    public Material? ForceMaterial
    {
        get;
        set
        {
            field = value;
            if (!IsActiveAndEnabled) return;
            Show(Material);
            Refresh();
        }
    }

    /// <summary>Tells its values to the material in every frame. Of those that share one, one is enough.</summary>
    public bool ActiveChange { get; set; } = true;

    public float Alpha { get; set; } = 1;

    /// <summary>How many rows of <see cref="FireSheet"/> rise in a second.</summary>
    public float Value1 { get; set; } = 64;

    /// <summary>How far it licks to the sides, and how far upwards.</summary>
    public float Value2 { get; set; } = 1;
    public float Value3 { get; set; } = 1;

    /// <summary>With which row it begins, so that two flames differ.</summary>
    public float Value4 { get; set; }

    protected override Material Material => ForceMaterial ?? base.Material;

    public override void Refresh()
    {
        Material.SetPicture("_MainTex2", FireSheet.Picture);
        if (Get<Image>() is { Sprite: { } flame }) Material.Set("_TexcoordAtlas", flame.ShareMap);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        Material["_Time"] = (float)(GetTime() % Round);
        if (!ActiveChange && ForceMaterial is not null) return;
        Material["_Alpha"] = 1 - Alpha;
        Material["_Value1"] = Value1;
        Material["_Value2"] = Value2;
        Material["_Value3"] = Value3;
        Material["_Value4"] = Value4;
        Material["_TimeS"] = Run.Clock.Scale > 1 ? 1.25f : 1;
    }
}
