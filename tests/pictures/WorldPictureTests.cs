using Content.Modes;
using Engine;
using Game.Visuals.Skins;
using Game.Visuals.Units;

namespace Tests;

/// <summary>What holds for the units of every world that opens as an event, whoever adds it.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class WorldPictureTests : ModeTest
{
    public WorldPictureTests() => OnScreen.Require();

    /// <summary>Each view comes back from units with more parts, other shapes and parts that it lacked.</summary>
    [Fact]
    public void A_view_that_has_shown_all_units_looks_like_a_fresh_one()
    {
        using var window = new GameWindow();
        foreach (var look in Assets.All<AGameModeSkin>().Where(look => look != Skins.Cars.Value))
        {
            var used = new Dictionary<Template, AUnitView>();
            foreach (var unit in look.UnitSkins.Concat(look.UnitSkins.Reverse()))
            {
                foreach (var template in new[] { look.GetUnitTemplateInSlot(unit), look.GetUnitTemplateOnTrack(unit) }.OfType<Template>().Distinct())
                {
                    if (!used.TryGetValue(template, out var view)) used[template] = view = View(template);
                    Assert.Equal(Picture(View(template), unit), Picture(view, unit));
                }
            }
        }

        static AUnitView View(Template template) => template.CopyObject().Get<AUnitView>()!;
    }

    static Rgba[] Picture(AUnitView view, AUnitSkinDefinition unit)
    {
        view.ApplySkin(unit, null);
        using var target = new RenderTarget(256, 256);
        target.Draw(view.Object);
        return target.Read();
    }
}
