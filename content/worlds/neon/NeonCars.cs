/*
 * Derives the night race's car skins from the main game's by laying a coloured glow under each
 * body. All pairs the first cars of CarLevels with Lights by position, and WithLight wraps each
 * distinct body's slot and track templates so that the glow is added when a view is built. Cars
 * that share a body share the wrapped build, and only the colour in the skin differs.
 */
namespace Content;

/// <summary>The first 30 cars of the main game, each with a neon light below it.</summary>
static class NeonCars
{
    /// <summary>
    /// The neon light below a car body. X is the distance from the left edge of the side view to the centre of the light.
    /// </summary>
    sealed record Lamp(CarBuildDefinition Body, float X, float SideScale, float TopScale = 1);

    /// <summary>
    /// The order matters, because the colour at index n goes to car n of CarLevels.All. The length
    /// also decides how many cars the event takes.
    /// </summary>
    static readonly uint[] Lights =
    [
        0x3DFFB0, 0xFF4A5E, 0xFFD23A, 0x3AA8FF, 0xFF8A2A, 0x4DFF6E, 0x2CF5F0, 0xFF5FB0, 0x9A6BFF, 0xFF5040,
        0xB4FF2E, 0xFF9A2E, 0xFFE03A, 0x35D0FF, 0xFF58DC, 0xFF7A6A, 0x2CFFB4, 0xFF3D6E, 0xFF8F2E, 0x4C7DFF,
        0xFFB23A, 0xD4FF3A, 0xFF4050, 0xFF6AD0, 0x4AA0FF, 0xFFA82E, 0x2CFFE8, 0x5FF5FF, 0xE26BFF, 0xFFE04A,
    ];

    /// <summary>
    /// Each read builds new skins and bodies, so keep the result if identity matters.
    /// </summary>
    public static IReadOnlyList<NeonCarSkinDefinition> All
    {
        get
        {
            Lamp[] lamps =
            [
                new(Bubble.Build, 130, 0.68f, 0.74f), new(Hatch.Build, 129, 0.86f, 0.92f), new(Van.Build, 129, 0.9f), new(Pickup.Build, 126.5f, 0.97f),
                new(Buggy.Build, 128, 1), new(Roadster.Build, 130, 0.94f), new(Muscle.Build, 127.5f, 0.99f), new(Super.Build, 126, 0.99f),
                new(Racer.Build, 128, 0.98f), new(Glider.Build, 127, 0.88f),
            ];
            CarSkinDefinition[] cars = [.. CarLevels.All.Take(Lights.Length)];
            // A body without a lamp of its own gets one at 128 with scale 0.92. Every car taken
            // here needs a Build, as a null key would throw.
            var bodies = cars.Select(car => car.Build!).Distinct().ToDictionary(
                body => body, body => WithLight(lamps.FirstOrDefault(lamp => lamp.Body == body) ?? new(body, 128, 0.92f)));
            return [.. cars.Zip(
                Lights, (car, light) => new NeonCarSkinDefinition(car, new(Color.FromRgb(light), 0.45f, 0.4f, 0.3f)) { Build = bodies[car.Build!] })];
        }
    }

    static CarBuildDefinition WithLight(Lamp lamp)
    {
        const float middle = CarViews.CanvasSize / 2, ground = 184;
        return new()
        {
            Pictures = lamp.Body.Pictures,
            TemplateInSlot = new(() => Add(lamp.Body.TemplateInSlot.Build(), "units/glow-side", lamp.X, ground, lamp.SideScale)),
            TemplateOnTrack = new(() => Add(lamp.Body.TemplateOnTrack.Build(), "units/glow-top", middle, middle, lamp.TopScale)),
            BodySpritesOld = lamp.Body.BodySpritesOld,
            BodySpritesNew = lamp.Body.BodySpritesNew,
        };

        static T Add<T>(T car, string light, float x, float y, float scale) where T : ABaseCarView
        {
            float size = CarViews.CanvasSize * scale;
            // Scales the picture around the point (middle, y), which lands on (x, y). With y = 184
            // and scale 0.68, the top is 184 - 125.12 = 58.88, so the picture's ground line stays
            // at 184.
            var neon = CarViews.Part("Neon", Rect.FromTopLeft(x - middle * scale, y - y * scale, size, size));
            neon.Sprite = NightRace.Art[light];
            car.Object.Add(neon);
            neon.Object.Index = 0; // drawn behind the rest of the car
            car.Neon = neon;
            return car;
        }
    }
}
