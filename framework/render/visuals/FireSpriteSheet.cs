namespace Framework;

/// <summary>Makes the image on the same object move like a flame, more strongly at the top than at the bottom.</summary>
public sealed class FireSpriteSheet() : AImageEffect(Material.Fire())
{
    /// <summary>The time that is passed to the shader restarts at 0 after this many seconds.</summary>
    const double RepeatSeconds = 64;

    /// <summary>A <see cref="Material.Fire"/> that several flames with the same sprite share; null for a material of its own.</summary>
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

    /// <summary>
    /// Whether to apply this flame's settings to the <see cref="ForceMaterial"/> in each frame. If several flames share that material, only
    /// one of them needs to do this.
    /// </summary>
    public bool ActiveChange { get; set; } = true;

    public float Alpha { get; set; } = 1;

    /// <summary>
    /// The speed of the flame's movement: the number of pixel rows by which the noise texture <see cref="FireSheet"/> scrolls per second.
    /// </summary>
    public float Value1 { get; set; } = 64;

    /// <summary>How strongly the flame moves sideways; <see cref="Value3"/> is for the upward movement.</summary>
    public float Value2 { get; set; } = 1;
    public float Value3 { get; set; } = 1;

    /// <summary>
    /// The pixel row at which the noise texture <see cref="FireSheet"/> starts to scroll. Different rows make two flames move differently.
    /// </summary>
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
        Material["_Time"] = (float)(GetTime() % RepeatSeconds);
        if (!ActiveChange && ForceMaterial is not null) return;
        Material["_Alpha"] = 1 - Alpha;
        Material["_Value1"] = Value1;
        Material["_Value2"] = Value2;
        Material["_Value3"] = Value3;
        Material["_Value4"] = Value4;
        Material["_TimeS"] = Run.Clock.Scale > 1 ? 1.25f : 1;
    }
}
