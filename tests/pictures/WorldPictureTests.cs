namespace Tests;

/// <summary>What holds for the units of every world that opens as an event, whoever adds it.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class WorldPictureTests : ModeTest
{
    const int Side = 256;

    public WorldPictureTests() => OnScreen.Require();

    /// <summary>Each view comes back from units with more parts, other shapes and parts that it lacked.</summary>
    [Fact]
    public void A_view_that_has_shown_all_units_looks_like_a_fresh_one()
    {
        using var window = new GameWindow();
        foreach (var skin in Assets.All<AGameModeSkin>().Where(skin => skin != Skins.Cars.Value))
        {
            var used = new Dictionary<Template, AUnitView>();
            foreach (var unit in skin.UnitSkins.Concat(skin.UnitSkins.Reverse()))
            {
                foreach (var template in new[] { skin.GetUnitTemplateInSlot(unit), skin.GetUnitTemplateOnTrack(unit) }.OfType<Template>().Distinct())
                {
                    if (!used.TryGetValue(template, out var view)) used[template] = view = View(template);
                    Assert.Equal(Picture(View(template), unit), Picture(view, unit));
                }
            }
        }

        static AUnitView View(Template template) => template.CopyObject().Get<AUnitView>()!;
    }

    /// <summary>Lists and hands show the finished picture of a unit, its place what is put together from parts. Painted tin has painted edges.</summary>
    [Fact]
    public void A_unit_looks_alike_in_one_piece_and_put_together()
    {
        using var window = new GameWindow();
        int compared = 0;
        foreach (var skin in Assets.All<AGameModeSkin>().Where(skin => !skin.IsRequiresPrerendering))
        {
            foreach (var unit in skin.UnitSkins)
            {
                var view = skin.GetUnitTemplateInSlot(unit)!.CopyObject();
                view.Get<AUnitView>()!.ApplySkin(unit, null);
                var images = new List<Image>();
                view.GetComponentsWithChildren(images);
                if (!images.Exists(image => image.Sprite == unit.GetFrontSprite()))
                {
                    var finished = new SceneObject("Finished", Rect.Centre(Side, Side)) { new Image { Sprite = unit.GetFrontSprite() } };
                    var (difference, position) = Likeness.Worst(AsSeen(finished), AsSeen(view));
                    Assert.True(difference < 40, $"{unit.DisplayName} differs by {difference} at {position}.");
                    compared++;
                }
                view.DestroyNow();
            }
        }
        Assert.NotEqual(0, compared);

        static Bitmap AsSeen(SceneObject thing) => new(Side, Side, [.. Picture(thing).SelectMany(static pixel =>
            (byte[])[Lit(pixel.R, pixel.A), Lit(pixel.G, pixel.A), Lit(pixel.B, pixel.A), byte.MaxValue])]);

        static byte Lit(byte color, byte alpha) => (byte)(color * alpha / byte.MaxValue);
    }

    static Rgba[] Picture(AUnitView view, AUnitSkinDefinition unit)
    {
        view.ApplySkin(unit, null);
        return Picture(view.Object);
    }

    static Rgba[] Picture(SceneObject thing)
    {
        using var target = new RenderTarget(Side, Side);
        target.Draw(thing);
        return target.Read();
    }
}
