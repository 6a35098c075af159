/*
 * Checks that the car levels are numbered 1 to 30 in order and that the parts on each car fit its
 * build.
 */
using Content;
using Content.Cars;
using Game.Visuals.Units.Cars;

namespace Tests;

public class CarTests() : GameTest(GameStart.Assembly)
{
    [Fact]
    public void Thirty_cars_are_put_together_from_parts_that_fit()
    {
        var cars = CarLevels.All;
        Assert.Equal(Enumerable.Range(1, 30), cars.Select(car => car.Number));
        foreach (var car in cars)
        {
            // A car may lack some of these parts, and a null entry passes the check.
            CarPartDefinition?[] parts = [car.FrontAttachment, car.BackAttachment, car.Wheel, car.WheelDetail];
            foreach (var part in parts.Concat(car.BodyDetailLayers.Select(layer => layer.BodyDetail)))
                Assert.True(part == null || part.IsCompatibleWithBuild(car.Build!), $"{part?.Name} on {car.DisplayName}");
        }
    }
}
