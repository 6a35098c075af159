namespace Framework;

/// <summary>Lets the image on its object burn: it licks to the sides and upwards, the more the higher, and stands still at its foot.</summary>
public sealed class FireSpriteSheet() : AImageEffect(Material.Fire())
{
    /// <summary>After so many seconds the picture stands as at first.</summary>
    const double Round = 64;

    public float Alpha { get; init; } = 1;

    /// <summary>How many rows of <see cref="FireSheet"/> rise in a second.</summary>
    public float Value1 { get; init; } = 64;

    /// <summary>How far it licks to the sides, and how far upwards.</summary>
    public float Value2 { get; init; } = 1;
    public float Value3 { get; init; } = 1;

    /// <summary>With which row it begins, so that two flames differ.</summary>
    public float Value4 { get; init; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Material.SetPicture("_MainTex2", FireSheet.Picture);
        if (Get<Image>()!.Sprite is { } flame) Material.Set("_TexcoordAtlas", flame.ShareMap);
        OnFrame();
    }

    protected override void OnFrame()
    {
        Material["_Alpha"] = 1 - Alpha;
        Material["_Value1"] = Value1;
        Material["_Value2"] = Value2;
        Material["_Value3"] = Value3;
        Material["_Value4"] = Value4;
        Material["_TimeS"] = Run.Clock.Scale > 1 ? 1.25f : 1;
        Material["_Time"] = (float)(Run.Clock.Now % Round);
    }
}
