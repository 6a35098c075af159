/*
 * Draws units of the game's skins into square images and compares them in two ways. A view that
 * has shown other units must give exactly the same pixels as a fresh copy of its template, and a
 * unit put together from parts must come close to its finished sprite. Both tests go through
 * Assets.All, so a skin that is added there is covered without a change here.
 */
namespace Tests;

/// <summary>Checks the units of all worlds that open as events, including worlds that are added later.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class WorldPictureTests : ModeTest
{
    const int Side = 256;

    public WorldPictureTests() => OnScreen.Require();

    /// <summary>The same view can show several units one after another, with different parts.</summary>
    [Fact]
    public void A_reused_view_of_a_unit_looks_like_a_new_one()
    {
        using var window = new GameWindow();
        foreach (var skin in Assets.All<AGameModeSkin>().Where(skin => skin != Skins.Cars.Value))
        {
            var used = new Dictionary<Template, AUnitView>();
            // Goes through the units forwards and then backwards, as in 1 2 3 3 2 1, so that a
            // part left over from either neighbour would show.
            foreach (var unit in skin.UnitSkins.Concat(skin.UnitSkins.Reverse()))
            {
                // A unit may lack one of the templates, or use the same one in both places, so
                // nulls and repeats are dropped.
                foreach (var template in new[] { skin.GetUnitTemplateInSlot(unit), skin.GetUnitTemplateOnTrack(unit) }.OfType<Template>().Distinct())
                {
                    // One view per template is kept for the whole skin, and it carries its state
                    // from unit to unit.
                    if (!used.TryGetValue(template, out var view)) used[template] = view = View(template);
                    Assert.Equal(Draw(View(template), unit), Draw(view, unit));
                }
            }
        }

        static AUnitView View(Template template) => template.CopyObject().Get<AUnitView>()!;
    }

    /// <summary>
    /// Windows and the drag cursor show a unit as one finished sprite, but a slot can show the unit assembled from parts.
    /// </summary>
    [Fact]
    public void A_unit_assembled_from_parts_looks_like_its_finished_sprite()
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
                // A view that shows the finished sprite itself is skipped, since comparing it
                // would prove nothing.
                if (!images.Exists(image => image.Sprite == unit.GetFrontSprite()))
                {
                    var finished = new SceneObject("Finished", Rect.Centre(Side, Side)) { new Image { Sprite = unit.GetFrontSprite() } };
                    var (difference, position) = Likeness.Compare(DrawOnBlack(finished), DrawOnBlack(view));
                    Assert.True(difference < 40, $"{unit.DisplayName} differs by {difference} at {position}.");
                    compared++;
                }
                view.DestroyNow();
            }
        }
        // Without this check, the test would also pass if each unit had been skipped.
        Assert.NotEqual(0, compared);

        // Multiplies the colours by their opacity and makes the result opaque, so that the colour
        // values of invisible pixels don't count as a difference.
        static Bitmap DrawOnBlack(SceneObject thing) => new(Side, Side, [.. Draw(thing).SelectMany(static pixel =>
            (byte[])[Darken(pixel.R, pixel.A), Darken(pixel.G, pixel.A), Darken(pixel.B, pixel.A), byte.MaxValue])]);

        // The product is an int, so it can't overflow. A colour of 200 with an alpha of 128
        // becomes 25600 / 255 = 100.
        static byte Darken(byte color, byte alpha) => (byte)(color * alpha / byte.MaxValue);
    }

    /// <summary>
    /// Applies the skin first, so a reused view changes from its previous unit to this one here.
    /// </summary>
    static Rgba[] Draw(AUnitView view, AUnitSkinDefinition unit)
    {
        view.ApplySkin(unit, null);
        return Draw(view.Object);
    }

    static Rgba[] Draw(SceneObject thing)
    {
        using var target = new RenderTarget(Side, Side);
        target.Draw(thing);
        return target.Read();
    }
}
