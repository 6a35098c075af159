using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Tests;

/// <summary>The cars as the player sees them.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class CarPictureTests : ModeTest
{
    public CarPictureTests() => OnScreen.Require();

    [Fact]
    public void Whoever_asks_for_a_car_gets_its_picture_and_no_two_are_alike()
    {
        using var window = new GameWindow();
        Play(Skins.Cars);
        var pictures = new HashSet<string>();
        foreach (var sprite in CarLevels.All.SelectMany(car => new[] { car.GetFrontSprite(), car.GetTopSprite() }))
        {
            var pixels = ((RenderTarget)sprite.Texture).Read();
            Assert.Contains(pixels, pixel => pixel.A == 255);
            Assert.True(pictures.Add(Convert.ToHexString(SHA256.HashData(MemoryMarshal.AsBytes(pixels.AsSpan())))));
        }
    }

    /// <summary>Each view comes back from cars with more layers, other shapes and parts that it lacked.</summary>
    [Fact]
    public void A_view_that_has_shown_all_cars_looks_like_a_fresh_one()
    {
        using var window = new GameWindow();
        var cars = CarLevels.All;
        foreach (var template in new Func<CarBuildDefinition, Template>[] { build => build.TemplateInSlot, build => build.TemplateOnTrack })
        {
            var used = View(template(cars[0].Build!));
            foreach (var car in cars.Concat(cars.Reverse()))
            {
                var fresh = View(template(cars[0].Build!));
                Assert.Equal(Picture(fresh, car), Picture(used, car));
            }
        }

        static ABaseCarView View(Template template) => template.CopyObject().Get<ABaseCarView>()!;
    }

    /// <summary>Half built, half sprayed and put away, it must not come back like that.</summary>
    [Theory, InlineData(0.5f, false), InlineData(4, true)]
    public void A_car_that_was_built_looks_as_it_does_on_its_place(float seconds, bool isFinished)
    {
        using var window = new GameWindow();
        Scenes.Active.Add(ServicesScene.Paint());
        Play(Skins.Cars);
        var build = Skins.Cars.Value.UnitBuildAnimation!;
        foreach (var car in CarLevels.All)
        {
            var view = Pools.BuildTemplates.Spawn(car.Build!.TemplateInSlot, Screen);
            var finished = Picture(view, car);
            build.InitializeForUnit(car, view, view.Get<Animator>());
            build.DoAfterPaintDelay();
            do Frame(5, seconds / 20);
            while (build.AttachNextComponent() && isFinished);
            Assert.Equal(isFinished, finished.SequenceEqual(Picture(view, car)));
            Pools.BuildTemplates.Despawn(view.Object);
            Assert.Equal(finished, Picture(Pools.BuildTemplates.Spawn(car.Build.TemplateInSlot, Screen), car));
        }
    }

    static Rgba[] Picture(ABaseCarView view, CarSkinDefinition car)
    {
        view.ApplySkin(car, null);
        using var target = new RenderTarget(256, 256);
        target.Draw(view.Object);
        return target.Read();
    }
}
