/*
 * Builds the wing sets that the plane skins combine with the bodies. Each field calls Build with
 * the name of a set and its coats, and Build makes one template each for the far wing, the near
 * wing and the wing seen from above. A wing fills its parent, so its place and size come from the
 * wing objects in PlaneBodies.
 */
namespace Content;

/// <summary>The wings of the toy planes, with their coloured layers. All pictures of a wing are drawn on the same canvas.</summary>
static class PlaneWings
{
    public static readonly Asset<PlaneWingsDefinition> Paper = new(() => Build("paper", ["paper", "band"]));
    public static readonly Asset<PlaneWingsDefinition> Tin = new(() => Build("tin", ["plate", "tip"]));
    public static readonly Asset<PlaneWingsDefinition> Leaf = new(() => Build("leaf", ["leaf"]));
    public static readonly Asset<PlaneWingsDefinition> Ruler = new(() => Build("ruler", ["ruler"]));
    /// <summary>
    /// Without a trim, no trim picture is requested for any view, so none has to exist.
    /// </summary>
    public static readonly Asset<PlaneWingsDefinition> High = new(() => Build("high", ["wing", "tip", "stripe"], isTrimmed: false));
    /// <summary>
    /// The trim is left out only from above; the far and near wings still have one.
    /// </summary>
    public static readonly Asset<PlaneWingsDefinition> Cake = new(() => Build("cake", ["icing"], isTrimmedOnTop: false));
    public static readonly Asset<PlaneWingsDefinition> Web = new(() => Build("web", ["skin", "toes"]));
    public static readonly Asset<PlaneWingsDefinition> Tiger = new(() => Build("tiger", ["fur", "tip"]));
    public static readonly Asset<PlaneWingsDefinition> Flipper = new(() => Build("flipper", ["skin", "tip"], isTrimmed: false));
    public static readonly Asset<PlaneWingsDefinition> Racer = new(() => Build("racer", ["wing", "rays"], isTrimmed: false));
    public static readonly Asset<PlaneWingsDefinition> Owl = new(() => Build("owl", ["feathers", "down"]));
    public static readonly Asset<PlaneWingsDefinition> Swan = new(() => Build("swan", ["feathers", "down"]));
    public static readonly Asset<PlaneWingsDefinition> Swept = new(() => Build("swept", ["wing", "tip", "edge"], isTrimmed: false));
    public static readonly Asset<PlaneWingsDefinition> Facets = new(() => Build("facets", ["stone"]));
    public static readonly Asset<PlaneWingsDefinition> Moon = new(() => Build("moon", ["sky", "rim", "stars"], isTrimmed: false));
    public static readonly Asset<PlaneWingsDefinition> Angel = new(() => Build("angel", ["feathers", "gold"]));

    /// <param name="coats">The names of the wings' layers, each of which can have a colour of its own.</param>
    /// <param name="isTrimmed">Whether the wings have another layer, with fixed colours.</param>
    static PlaneWingsDefinition Build(string name, string[] coats, bool isTrimmed = true, bool isTrimmedOnTop = true)
    {
        // Both flags must be true for a trim here, so isTrimmed: false also covers the view from
        // above. One template serves both wings, because PlaneBodies mirrors the right one.
        Template<PlaneWingView> top = Wing("top", isTrimmed && isTrimmedOnTop);
        return new()
        {
            LeftWingTemplate = Wing("far", isTrimmed),
            RightWingTemplate = Wing("near", isTrimmed),
            LeftWingTopTemplate = top,
            RightWingTopTemplate = top,
        };

        // Stacks the unpainted wing, the coats in the order of their names, and the trim at the
        // front. The colours in ToyPlanes carry no names, so they must follow the order of the
        // coats. For the tin wing, the far plate is "units/wings/tin-plate-far".
        Template<PlaneWingView> Wing(string side, bool hasTrim) => new(() =>
        {
            var wing = new SceneObject("Wing", Rect.Fill()) { CarViews.Body("Unpainted", AirShow.Art[$"units/wings/{name}-{side}"]) };
            var parts = new List<ColorablePart>();
            foreach (string coat in coats) parts.Add(PlaneBodies.Coat(wing, coat, $"wings/{name}-{coat}-{side}"));
            if (hasTrim) wing.Add(CarViews.Body("Trim", AirShow.Art[$"units/wings/{name}-trim-{side}"]));
            return wing.Add(new PlaneWingView { ColorableParts = parts });
        });
    }
}
