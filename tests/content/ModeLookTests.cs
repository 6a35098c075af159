using Content;
using Engine;
using Game.Visuals.Skins;
using Game.Visuals.Units;
using Game.Visuals.Units.Cars;

namespace Tests;

/// <summary>What holds for the look of every mode, whoever adds one: nothing has to be listed here.</summary>
public class ModeLookTests() : GameTest(GameStart.Assembly)
{
    [Fact]
    public void Each_look_shows_something_for_every_id()
    {
        foreach (var look in Assets.All<AGameModeSkin>())
        {
            Assert.All(Assets.All<GameModeSpriteID>(), id => Assert.True(look.Elements.TryGet(id, out _), $"{id.Name} in {look.Name}"));
            Assert.All(Assets.All<GameModeColorID>(), id => Assert.True(look.Elements.TryGet(id, out _), $"{id.Name} in {look.Name}"));
        }
    }

    /// <summary>Parts without a picture would be logged.</summary>
    [Fact]
    public void Each_unit_has_a_name_and_is_put_together_from_parts_that_fit()
    {
        foreach (var look in Assets.All<AGameModeSkin>())
        {
            Assert.Equal(Enumerable.Range(1, look.GetUnitSkinCount()), look.UnitSkins.Select(unit => unit.Number));
            Assert.Distinct(look.UnitSkins.Select(unit => unit.DisplayName));
            foreach (var unit in look.UnitSkins)
            {
                foreach (var template in new[] { look.GetUnitTemplateInSlot(unit), look.GetUnitTemplateOnTrack(unit) }.OfType<Template>())
                    template.CopyObject().Get<AUnitView>()!.ApplySkin(unit, null);
                if (unit is not CarSkinDefinition car || unit is NeonCarSkinDefinition) continue; // those have the parts of the island's cars
                CarPartDefinition?[] parts = [car.FrontAttachment, car.BackAttachment, car.Wheel, car.WheelDetail];
                var details = car.BodyDetailLayers.Select(layer => (CarPartDefinition)layer.BodyDetail);
                var cargo = (car as TruckSkinDefinition)?.CargoDetailLayers.Select(layer => layer.CargoDetail) ?? [];
                foreach (var part in parts.Concat(details).Concat(cargo))
                    Assert.True(part == null || part.IsCompatibleWithBuild(car.Build!), $"{part?.Name} on {car.DisplayName}");
            }
        }
    }
}
