/*
 * Turns one screen of the layout file into a tree of scene objects. Build reads the elements of
 * the named screen, and Add walks through them depth first, passing each one through the caller's
 * change before Picture and Text create its objects. All these objects become direct children of
 * the screen, however deeply their elements are nested, because the file gives each position
 * relative to the screen and not to the parent element. Build returns the screen without adding it
 * to a scene.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tests;

/// <summary>
/// Builds screens from the artist's layout file, layout.json, with the game's own components. The file measures positions from the upper
/// left corner of the screen.
/// </summary>
sealed class DrawnScreen
{
    /// <summary>
    /// An element of the artist's layout file. Building a screen fails if one of its elements has a property that is missing here, because
    /// that property would not be drawn.
    /// </summary>
    public sealed record Element
    {
        public string Name { get; init; } = "";
        public string? Sprite { get; init; }
        /// <summary>
        /// Left, top, width and height, before any rotation.
        /// </summary>
        public float[] Rect { get; init; } = [0, 0, 0, 0];
        public string? Type { get; init; }
        public string? Tint { get; init; }
        public float Alpha { get; init; } = 1;

        /// <summary>The rotation of the element in degrees, clockwise.</summary>
        public float Angle { get; init; }
        public bool Mirror { get; init; }

        /// <summary>
        /// Only read if Type is "filled": "radial" selects a radial fill, and anything else a
        /// straight one.
        /// </summary>
        public string? Fill { get; init; }
        /// <summary>
        /// The name of a Side in upper or lower case. Null means left, and an unknown name makes
        /// Enum.Parse throw.
        /// </summary>
        public string? From { get; init; }
        public bool Clockwise { get; init; } = true;
        public float Amount { get; init; } = 1;

        public string? Text { get; init; }

        /// <summary>
        /// The position of the text, on its baseline: the left end if <see cref="Align"/> is "left", otherwise the centre.
        /// </summary>
        public float[] At { get; init; } = [0, 0];
        public float Size { get; init; }
        public string? Font { get; init; }
        public string? Align { get; init; }
        /// <summary>
        /// The first colour goes to Color and the last to LowerColor, so a single entry gives an
        /// even colour. Entries between them are parsed but not shown, and an empty array throws.
        /// </summary>
        public string[] Color { get; init; } = ["#FFFFFF"];
        public string? EdgeColor { get; init; }
        /// <summary>
        /// Only 0 has an effect, by removing the outline. Null and other values give the same
        /// outline, because the thickness is not passed on.
        /// </summary>
        public float? Edge { get; init; }

        public Element[] Children { get; init; } = [];
    }

    static readonly JsonSerializerOptions Reading = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>
    /// An unknown screen name throws a KeyNotFoundException. Without a change, the elements are
    /// drawn as they are in the file.
    /// </summary>
    public static SceneObject Build(string name, Func<Element, Element>? change = null)
    {
        using var file = File.OpenRead(Path.Combine(AppContext.BaseDirectory, "pictures", "layout.json"));
        using var layout = JsonDocument.Parse(file);
        var elements = layout.RootElement.GetProperty("screens").GetProperty(name).GetProperty("elements");
        var screen = new SceneObject(name, Engine.Rect.Centre(720, 1280)) { new Canvas() };
        foreach (var element in elements.Deserialize<Element[]>(Reading)!) Add(element, screen, change ?? (same => same));
        return screen;
    }

    static void Add(Element element, SceneObject parent, Func<Element, Element> change)
    {
        // Runs before the children are read, so a change can also replace or remove them. An
        // element that comes back without sprite, text and children draws nothing.
        element = change(element);
        if (element.Sprite != null) parent.Add(Picture(element));
        if (element.Text != null) parent.Add(Text(element));
        foreach (var child in element.Children) Add(child, parent, change);
    }

    static SceneObject Picture(Element element)
    {
        var (sprite, rect) = (Sprite.Of(element.Sprite!), element.Rect);
        var pivot = sprite.Pivot / sprite.Size;
        var image = new Image
        {
            Sprite = sprite,
            Kind = element switch
            {
                { Type: "sliced" } => ImageKind.Sliced,
                { Type: "tiled" } => ImageKind.Tiled,
                { Type: "filled", Fill: "radial" } => ImageKind.Radial,
                { Type: "filled" } => ImageKind.Filled,
                _ => ImageKind.Simple,
            },
            Color = Read(element.Tint ?? "#FFFFFF").Faded(element.Alpha),
            From = element.From == null ? Side.Left : Enum.Parse<Side>(element.From, ignoreCase: true),
            Clockwise = element.Clockwise,
            Fill = element.Amount,
        };
        // The object is placed by its pivot, which is also the point that mirroring flips around.
        // With the rect [100, 200, 40, 60] and the pivot (0.25, 0.5), x is 110, or 130 if
        // mirrored, and the image covers 100 to 140 either way. The file counts y downwards but
        // the anchored position counts upwards, so y is -230.
        float across = element.Mirror ? 1 - pivot.X : pivot.X;
        var position = new Vector2(rect[0] + rect[2] * across, -rect[1] - rect[3] * (1 - pivot.Y));
        return new SceneObject(element.Name, new Rect(Anchor.TopLeft, Anchor.TopLeft, pivot, position, new(rect[2], rect[3])))
        {
            image,
        }.Turned(-element.Angle, element.Mirror);
    }

    static SceneObject Text(Element element)
    {
        var font = element.Font == "medium" ? FontFace.Medium : FontFace.Heavy;
        var colors = Array.ConvertAll(element.Color, Read);
        // The label is centred vertically on a rect without size, so the baseline is moved up by
        // half the height of a capital letter. With a cap height of 0.7 and size 40, a baseline at
        // 300 gives 286.
        return new SceneObject(element.Text!, Engine.Rect.FromTopLeft(element.At[0], element.At[1] - font.CapHeight * element.Size / 2, 0, 0))
        {
            new Label
            {
                Text = element.Text!,
                Font = font,
                Size = element.Size,
                Color = colors[0],
                LowerColor = colors[^1],
                EffectColor = Read(element.EdgeColor ?? "#2A1D52"),
                Effect = element.Edge == 0 ? TextEffect.Plain : TextEffect.Outline,
                Align = element.Align == "left" ? Anchor.Left : Anchor.Centre,
            },
        };
    }

    static Color Read(string color) => Color.TryParse(color, out var read) ? read : throw new FormatException($"\"{color}\" is no colour.");
}

static class Placing
{
    /// <summary>
    /// Overwrites the rotation and scale of the object and returns the same object, so that the
    /// call can follow an initializer.
    /// </summary>
    public static SceneObject Turned(this SceneObject sceneObject, float degrees, bool mirrored)
    {
        sceneObject.LocalAngles = new(0, 0, degrees);
        sceneObject.LocalScale = new(mirrored ? -1 : 1, 1, 1);
        return sceneObject;
    }
}
