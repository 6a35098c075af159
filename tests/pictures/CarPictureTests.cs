/*
 * Renders cars and compares the resulting pixels exactly, without the artist's images or a
 * tolerance. One test hashes the prerendered front and top sprites. The other two go through Draw,
 * which applies a car's skin to a view and reads the view back from a render target, so that a
 * view with a past can be compared with a finished or new one. Each test opens a GameWindow before
 * it draws.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Tests;

/// <summary>Checks how the cars are drawn.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class CarPictureTests : ModeTest
{
    public CarPictureTests() => OnScreen.Require();

    [Fact]
    public void Among_the_front_and_top_sprites_of_all_cars_no_sprite_is_empty_and_no_two_sprites_are_identical()
    {
        using var window = new GameWindow();
        Play(Skins.Cars);
        var pictures = new HashSet<string>();
        // ToList requests all sprites at once. A lazy query would request them only in the loop
        // below, after the wait for the prerenderer.
        var sprites = CarLevels.All.SelectMany(car => new[] { car.GetFrontSprite(), car.GetTopSprite() }).ToList();
        Until(() => UnitSpritePrerenderer.Instance!.IsDone);
        foreach (var sprite in sprites)
        {
            var pixels = ((RenderTarget)sprite.Texture).Read();
            Assert.Contains(pixels, pixel => pixel.A == 255);
            // Add returns false for a hash that is already in the set, so a repeated picture fails
            // here.
            Assert.True(pictures.Add(Convert.ToHexString(SHA256.HashData(MemoryMarshal.AsBytes(pixels.AsSpan())))));
        }
    }

    /// <summary>The same view can show several cars one after another, with different layers and parts.</summary>
    [Fact]
    public void A_reused_view_of_a_car_looks_like_a_new_one()
    {
        using var window = new GameWindow();
        var cars = CarLevels.All;
        foreach (var template in new Func<CarBuildDefinition, Template>[] { build => build.TemplateInSlot, build => build.TemplateOnTrack })
        {
            var used = View(template(cars[0].Build!));
            // Going forwards and then backwards, as in A B C C B A, shows each car after both of
            // its neighbours, so leftovers in either direction are noticed.
            foreach (var car in cars.Concat(cars.Reverse()))
            {
                // Starts from the first car's template, like the used view, so the two views
                // differ only in what they showed before.
                var fresh = View(template(cars[0].Build!));
                Assert.Equal(Draw(fresh, car), Draw(used, car));
            }
        }

        static ABaseCarView View(Template template) => template.CopyObject().Get<ABaseCarView>()!;
    }

    /// <summary>If the build animation is interrupted, the next car in the same view must not be half built or half painted.</summary>
    [Theory, InlineData(0.5f, false), InlineData(4, true)]
    public void A_car_is_fully_built_and_painted_after_its_build_animation_and_so_is_the_next_car_even_if_the_animation_was_interrupted(
        float seconds, bool isFinished)
    {
        using var window = new GameWindow();
        Scenes.Active.Add(ServicesScene.Paint());
        Play(Skins.Cars);
        var build = Skins.Cars.Value.UnitBuildAnimation!;
        foreach (var car in CarLevels.All)
        {
            var view = Pools.BuildTemplates.Spawn(car.Build!.TemplateInSlot, Screen);
            var finished = Draw(view, car);
            build.InitializeForUnit(car, view, view.Get<Animator>());
            build.DoAfterPaintDelay();
            // Each pass plays five frames, 0.125 seconds in total for 0.5 and one second for 4.
            // AttachNextComponent stands first in the condition, so the interrupted case still
            // calls it once before the loop ends.
            do Frame(5, seconds / 20);
            while (build.AttachNextComponent() && isFinished);
            Assert.Equal(isFinished, finished.SequenceEqual(Draw(view, car)));
            // Despawning comes before the next Spawn, so that the pool can hand out the same view
            // again.
            Pools.BuildTemplates.Despawn(view.Object);
            Assert.Equal(finished, Draw(Pools.BuildTemplates.Spawn(car.Build.TemplateInSlot, Screen), car));
        }
    }

    static Rgba[] Draw(ABaseCarView view, CarSkinDefinition car)
    {
        view.ApplySkin(car, null);
        using var target = new RenderTarget(256, 256);
        target.Draw(view.Object);
        return target.Read();
    }
}
