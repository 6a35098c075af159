namespace Content;

/// <summary>The parts from which worlds build their scenery. <see cref="LandscapeLayers"/> puts them together.</summary>
public static class SceneryTemplates
{
    /// <summary>The scenery of the current landscape.</summary>
    public static readonly Template Background = new(() =>
    {
        var background = new SceneObject("Background", Rect.Fill());
        Follow(MultiTemplateType.Background, background);
        return background;
    });

    /// <summary>Makes an object show one part of the current landscape, also after a change to another landscape.</summary>
    public static MultiTemplateSwitcher Follow(MultiTemplateType part, SceneObject sceneObject)
    {
        var switcher = new TemplateSwitcher();
        sceneObject.Add(switcher);
        return sceneObject.Add(new MultiTemplateSwitcher { Type = part, TemplateSwitcher = switcher });
    }

    /// <summary>Returns everything that changes with the landscape: its scenery and the slots on the board.</summary>
    /// <param name="scenery">Builds the scenery, as a rule with <see cref="LandscapeLayers"/>.</param>
    /// <param name="dust">The colour of the dust that flies up when a new slot lands on the board.</param>
    /// <param name="light">Tints the slots with the time of day; null for constant light.</param>
    /// <param name="slot">A special template for the slots; null for the usual one with the pictures of the world.</param>
    /// <param name="arrival">The jump with which a new slot lands; null for the usual one.</param>
    public static MultiTemplateLevelPreset Preset(
        WorldArt art, Func<SceneObject> scenery, uint dust, DayNightColorPreset? light = null, Template? slot = null, Hop? arrival = null) => new()
        {
            ID = art.World,
            Pictures = art.Set,
            Background = new(scenery),
            Slot = slot ?? BoardTemplates.SlotView(art, light),
            SlotArrival = BoardTemplates.SlotArrival(art, Color.FromRgb(dust), arrival ?? Hop.Usual),
            SlotPlaceholder = BuildingTemplates.NextSlot(art, light),
        };

    /// <summary>Returns the definition of a world with a single landscape. The parameters are those of <see cref="Preset"/>.</summary>
    public static Asset<MultiTemplatesDefinition> SingleLandscape(
        WorldArt art, Func<SceneObject> scenery, uint dust, Template? slot = null) => new(() => new()
        {
            AvailablePresets = [Preset(art, scenery, dust, slot: slot)],
            DefaultConfig = [new(1, art.World)],
        });

    /// <summary>Tints all images of a part with the time of day. A null light changes nothing.</summary>
    public static SceneObject Lit(SceneObject part, DayNightColorPreset? light)
    {
        if (light == null) return part;
        var images = new List<Image>();
        part.GetComponentsWithChildren(images, inactive: true);
        foreach (var image in images)
            image.Object.Add(new DayNightColorReceiver { Preset = light, TargetImage = image });
        return part;
    }

    /// <summary>
    /// Returns the lowest layer of a landscape. Its picture covers the whole screen without distortion; what does not fit is cut off.
    /// </summary>
    public static SceneObject Ground(WorldArt art) =>
        new("Ground", Rect.Fill())
        {
            new SceneObject("Picture", Rect.Centre(720, 1280)) { new CoverParent(), Ui.Decoration("Tiles", Rect.Fill(), art["ground"]) },
        };

    /// <summary>Returns a picture whose pivot lies on a point of its parent.</summary>
    /// <param name="x">The distance of the picture's pivot from the left edge of the parent; <paramref name="y"/> is its distance from the
    /// top.</param>
    public static Image Standing(WorldArt art, string name, float x, float y, float scale = 1) => Standing(name, art[name], x, y, scale);

    /// <inheritdoc cref="Standing(WorldArt, string, float, float, float)"/>
    public static Image Standing(string name, Sprite sprite, float x, float y, float scale = 1)
    {
        var (size, pivot) = (sprite.Size * scale, sprite.Pivot * scale);
        return Ui.Decoration(name, Rect.FromTopLeft(x - pivot.X, y - size.Y + pivot.Y, size.X, size.Y), sprite);
    }

    /// <summary>Makes a picture turn and grow around the pivot of its sprite instead of its centre. Its position does not change.</summary>
    public static Image RoundPivot(Image image)
    {
        image.Object.Rect = image.Object.Rect.WithPivot(image.Sprite!.Pivot / image.Sprite.Size);
        return image;
    }

    /// <summary>Mirrors a picture from left to right around its pivot.</summary>
    public static Image Mirrored(Image image)
    {
        RoundPivot(image).Object.LocalScale = new(-1, 1, 1);
        return image;
    }

    /// <summary>Returns fish that swim together along a closed path.</summary>
    /// <param name="path">The points of the path. After the last one, the fish return to the first.</param>
    /// <param name="start">The index of the point at which the fish begin.</param>
    /// <param name="speed">The distance that the fish swim per second, in units of the 720 × 1280 layout.</param>
    /// <param name="formation">The position and scale of each fish: its distance ahead of the shoal's middle, its distance to the left of
    /// it, and its scale.</param>
    public static SceneObject Shoal(
        IReadOnlyList<SceneObject> path, Sprite fish, int start, float speed, params ReadOnlySpan<(float Ahead, float Left, float Scale)> formation)
    {
        var shoal = new SceneObject("Shoal");
        var all = new List<SceneObject>();
        foreach (var (ahead, left, scale) in formation)
        {
            var size = fish.Size * scale;
            var one = RoundPivot(Ui.Decoration("Fish", Rect.Centre(size.X, size.Y, ahead, left), fish)).Object;
            shoal.Add(one);
            all.Add(one);
        }
        shoal.Add(new PointsMove { Positions = path, IndexStart = start, Speed = speed, Loop = true, FirstPositionSet = true });
        shoal.Add(new Shoal { Fish = all });
        return shoal;
    }

    /// <summary>Rocks a picture around its pivot, as waves rock a ship.</summary>
    /// <param name="degrees">The greatest angle to each side.</param>
    /// <param name="seconds">The time in which the picture swings to both sides and back.</param>
    public static Image Rocking(float degrees, float seconds, Image image)
    {
        var sceneObject = RoundPivot(image).Object;
        sceneObject.Add(Motion.Play(new Clip(seconds, loop: true).Swing(angle => sceneObject.LocalAngles = new(0, 0, angle), degrees)));
        return image;
    }

    /// <summary>Makes a picture grow and shrink around its pivot, as a fire does.</summary>
    /// <param name="growth">How much the picture grows and shrinks from its normal size; 0.1 means 10%.</param>
    public static Image Breathing(float growth, float seconds, Image image)
    {
        var sceneObject = RoundPivot(image).Object;
        sceneObject.Add(Motion.Play(new Clip(seconds, loop: true).Swing(grown => sceneObject.SetScale(1 + grown), growth)));
        return image;
    }

    /// <summary>Moves a picture up and down.</summary>
    /// <param name="reach">The greatest distance from the picture's normal position, upwards and downwards.</param>
    public static Image Floating(float reach, float seconds, Image image)
    {
        float height = image.Object.AnchoredPosition.Y;
        image.Object.Add(Motion.Play(new Clip(seconds, loop: true).Swing(rise => image.Object.SetY(height + rise), reach)));
        return image;
    }

    /// <summary>
    /// Makes a picture cross the screen from left to right again and again. Between two crossings, the picture waits outside the screen.
    /// </summary>
    /// <param name="start">The time at which the picture begins to cross the screen, in seconds after the beginning of the animation. The
    /// crossing ends at the time <paramref name="end"/>.</param>
    /// <param name="seconds">The duration of the animation, after which it starts again.</param>
    public static Image Passing(float start, float end, float seconds, Image image)
    {
        const float left = -340, right = 1060;
        image.Object.Add(Motion.Play(new Clip(seconds, loop: true).Move(image.Object.SetX, left, right, start, end)));
        return image;
    }
}
