namespace Content;

/// <summary>The land in its sea. In a higher screen both grow; what stands near an end stays there.</summary>
public static class SceneryTemplates
{
    /// <summary>That of the landscape in which the mode is played.</summary>
    public static readonly Template Background = new(() =>
    {
        var background = new SceneObject("Background", Rect.Fill());
        Follow(MultiTemplateType.Background, background);
        return background;
    });

    /// <summary>Shows a part of the present landscape in a place.</summary>
    public static MultiTemplateSwitcher Follow(MultiTemplateType part, SceneObject sceneObject)
    {
        var switcher = new TemplateSwitcher();
        sceneObject.Add(switcher);
        return sceneObject.Add(new MultiTemplateSwitcher { Type = part, TemplateSwitcher = switcher });
    }

    /// <summary>All that a landscape changes. Its places look as its folder has them.</summary>
    /// <param name="land">A landscape: <see cref="Landscape"/>.</param>
    /// <param name="dust">Flies up when a new place lands.</param>
    /// <param name="light">Of the day on the places; none where it is always the same.</param>
    /// <param name="place">One of its own; none for that from the folder.</param>
    /// <param name="arrival">Of a new place.</param>
    public static MultiTemplateLevelPreset Preset(
        WorldArt art, Func<SceneObject> land, uint dust, DayNightColorPreset? light = null, Template? place = null, Hop? arrival = null) => new()
        {
            ID = art.World,
            Pictures = art.Set,
            Background = new(land),
            Slot = place ?? BoardTemplates.SlotView(art, light),
            SlotArrival = BoardTemplates.SlotArrival(art, Color.FromRgb(dust), arrival ?? Hop.Usual),
            SlotPlaceholder = BuildingTemplates.NextSlot(art, light),
        };

    /// <summary>For a world with one landscape.</summary>
    public static Asset<MultiTemplatesDefinition> SingleLandscape(
        WorldArt art, Func<SceneObject> land, uint dust, Asset<DayNightColorPreset>? light = null, Template? place = null) => new(() => new()
        {
            AvailablePresets = [Preset(art, land, dust, light?.Value, place)],
            DefaultConfig = [new(1, art.World)],
        });

    /// <summary>Lays the light of the day on all pictures of a part.</summary>
    public static SceneObject Lit(SceneObject part, DayNightColorPreset? light)
    {
        if (light == null) return part;
        var images = new List<Image>();
        part.GetComponentsWithChildren(images, inactive: true);
        foreach (var image in images)
            image.Object.Add(new DayNightColorReceiver { Preset = light, TargetImage = image });
        return part;
    }

    /// <summary>Island, road and floor from the folder of a world. They lie alike in all of them.</summary>
    /// <param name="behind">First the ground, then what the island covers of it.</param>
    /// <param name="around">On the island, beside the road.</param>
    /// <param name="above">What units drive beneath.</param>
    /// <param name="light">Of the day on the island and all that stands on it.</param>
    /// <param name="ground">On the road, beneath the floor of the board.</param>
    /// <param name="road">Its picture, or that of what lies in its place.</param>
    /// <param name="blanket">On the floor of the board.</param>
    public static SceneObject Landscape(
        WorldArt art, SceneObject[] behind, SceneObject[] around, SceneObject[] above, DayNightColorPreset? light = null,
        SceneObject[]? ground = null, string road = "road", string? blanket = null)
    {
        var raised = new SceneObject("Above", Rect.Fill()) { Ui.RaisedCanvas };
        foreach (var part in above) raised.Add(part);
        var board = Rect.CentreColumn(510, 271, 323);
        SceneObject[] island =
        [
            Ui.Decoration("Island", Rect.CentreColumn(736, 176, 192), art["island"]).Object,
            .. around,
            Ui.Decoration("Road", Rect.CentreColumn(676, 188, 237), art[road]).Object,
            .. ground ?? [],
            Ui.Decoration("Floor", board, art["board-floor"]).Object,
            .. blanket == null ? (SceneObject[])[] : [Ui.Decoration("Blanket", board, art[blanket]).Object],
            raised,
        ];
        behind[0].Rect = Rect.Fill(0, 0, 0, -2 * BannerReservedSpace.Reserved); // it runs on where a banner may come, however small the game is drawn
        var land = new SceneObject(art.World, Rect.Fill());
        foreach (var part in behind) land.Add(part);
        foreach (var part in island) land.Add(Lit(part, light));
        return land;
    }

    /// <summary>One that is drawn for the whole screen, and covers a wider one without being stretched.</summary>
    public static SceneObject Ground(WorldArt art) =>
        new("Ground", Rect.Fill())
        {
            new SceneObject("Picture", Rect.Centre(720, 1280)) { new CoverParent(), Ui.Decoration("Tiles", Rect.Fill(), art["ground"]) },
        };

    /// <summary>A picture that stands with its pivot on a point of the drawn screen.</summary>
    public static Image Standing(WorldArt art, string name, float x, float y, float scale = 1) => Standing(name, art[name], x, y, scale);

    /// <inheritdoc cref="Standing(WorldArt, string, float, float, float)"/>
    public static Image Standing(string name, Sprite sprite, float x, float y, float scale = 1)
    {
        var (size, pivot) = (sprite.Size * scale, sprite.Pivot * scale);
        return Ui.Decoration(name, Rect.FromTopLeft(x - pivot.X, y - size.Y + pivot.Y, size.X, size.Y), sprite);
    }

    /// <summary>For a picture that turns and grows round its pivot.</summary>
    public static Image RoundPivot(Image thing)
    {
        thing.Object.Rect = thing.Object.Rect.WithPivot(thing.Sprite!.Pivot / thing.Sprite.Size);
        return thing;
    }

    /// <summary>Looks the other way, with its pivot where it was.</summary>
    public static Image Mirrored(Image thing)
    {
        RoundPivot(thing).Object.LocalScale = new(-1, 1, 1);
        return thing;
    }

    /// <summary>Fish that swim behind each other.</summary>
    /// <param name="way">Leads back to its beginning.</param>
    /// <param name="start">The point at which they begin.</param>
    public static SceneObject Shoal(
        IReadOnlyList<SceneObject> way, Sprite fish, int start, float speed, params ReadOnlySpan<(float Ahead, float Aside, float Scale)> places)
    {
        var shoal = new SceneObject("Shoal");
        var all = new List<SceneObject>();
        foreach (var (ahead, aside, scale) in places)
        {
            var size = fish.Size * scale;
            var one = RoundPivot(Ui.Decoration("Fish", Rect.Centre(size.X, size.Y, ahead, aside), fish)).Object;
            shoal.Add(one);
            all.Add(one);
        }
        shoal.Add(new PointsMove { Positions = way, IndexStart = start, Speed = speed, Loop = true, FirstPositionSet = true });
        shoal.Add(new Shoal { Fish = all });
        return shoal;
    }

    /// <summary>Swings round its pivot, as a ship does.</summary>
    public static Image Rocking(float degrees, float seconds, Image ship)
    {
        var sceneObject = RoundPivot(ship).Object;
        sceneObject.Add(Motion.Loop(new Clip(seconds, loop: true).Swing(angle => sceneObject.LocalAngles = new(0, 0, angle), degrees)));
        return ship;
    }

    /// <summary>Grows and shrinks round its pivot, as a fire does.</summary>
    public static Image Breathing(float growth, float seconds, Image thing)
    {
        var sceneObject = RoundPivot(thing).Object;
        sceneObject.Add(Motion.Loop(new Clip(seconds, loop: true).Swing(grown => sceneObject.SetScale(1 + grown), growth)));
        return thing;
    }

    /// <summary>Rises and sinks.</summary>
    public static Image Floating(float reach, float seconds, Image thing)
    {
        float height = thing.Object.AnchoredPosition.Y;
        thing.Object.Add(Motion.Loop(new Clip(seconds, loop: true).Swing(rise => thing.Object.SetY(height + rise), reach)));
        return thing;
    }

    /// <summary>Crosses the screen from beyond its left side to beyond its right one, then is away for a while.</summary>
    public static Image Passing(float start, float end, float seconds, Image thing)
    {
        const float left = -340, right = 1060;
        thing.Object.Add(Motion.Loop(new Clip(seconds, loop: true).Move(thing.Object.SetX, left, right, start, end)));
        return thing;
    }
}
