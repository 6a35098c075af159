/*
 * Shows a landscape of 144 coin tiles that are merged into one mesh, with heights from noise and
 * texture coordinates from a chosen modification. Build keeps the current noise and change in
 * local variables that the button handlers share. A press replaces one of the two and calls Merge,
 * which takes the earlier tiles out of the combiner and queues them again with new heights. A
 * single tile beside the landscape shows the same modification through a wrapper.
 */
using System.Numerics;

namespace Content;

public static class Mosaic
{
    /// <summary>
    /// Tiles along one side of the square, so 12 * 12 = 144 in total.
    /// </summary>
    const int Tiles = 12;

    /// <summary>
    /// A null Modification leaves the mesh as it is. UVChannel is the channel that the landscape's
    /// provider is switched to along with the modification.
    /// </summary>
    readonly record struct Change(string Name, IMeshModification? Modification, int UVChannel);

    /// <summary>
    /// The first entry is the one shown at the start. The order also gives the button places, three
    /// to a row. Row 2 holds the noise buttons, so a seventh entry would land on "Round hills".
    /// </summary>
    static readonly Change[] Changes =
    [
        new("Place", new MeshUV2Modification(), 1),
        new("Part", new MeshUVModification(new(0.5f), new(0.25f)), 0),
        new("Part, place", new MeshUV1AndUV2Modification(new(0.5f, 1), Vector2.Zero), 1),
        new("Source", null, 0),
        new("Scale", new MeshUVScaleModification(new(1, 0.5f), new(0.4f, 0.75f)), 2),
        new("All three", new MeshUV123Modification(new(0.5f), new(0.5f, 0), 0.1f), 2),
    ];

    public static readonly Asset<SimpleNoiseSettings> Round = new(() => new() { Strength = 0.35f, NumLayers = 2, BaseRoughness = 1.4f });
    public static readonly Asset<RigidNoiseSettings> Sharp = new(() => new() { Strength = 0.3f, BaseRoughness = 0.8f });

    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 3,
        Title = "A coin over the hills",
        Template = new(Build),
    });

    static SceneObject Build()
    {
        // Half the side of a tile. Tiles are 1/12 apart, so 0.47/12 each way leaves a gap of 6
        // percent between neighbours.
        const float half = 0.47f / Tiles;
        var coin = Material.Solid(Solids.Daylight, Sprites.Coin);
        // Merge queues many removals and additions; with AutoApply off they wait for its one call
        // of Apply.
        var combiner = new MeshCombiner { AutoApply = false };
        // Tile places run from 0 to 1, so a scale of 1.5 and a shift of -0.75 centre the
        // landscape.
        var hills = new SceneObject("Hills") { combiner };
        (hills.LocalPosition, hills.LocalScale) = (new(-0.75f, -0.3f, -0.75f), new(1.5f));
        var tiles = new ModelFilter[Tiles * Tiles];
        for (int i = 0; i < tiles.Length; i++)
        {
            hills.Add((tiles[i] = Tile(coin)).Object);
            tiles[i].Object.LocalScale = new(half);
        }
        var merged = new List<MergedMeshID>();
        // The cast gives the variable the base type, so that Raise can later store the rigid
        // settings in it too.
        var (noise, change) = (Round.Value as ABaseNoiseSettings, Changes[0]);
        Merge();

        SceneObject turned = new("Turned") { hills }, world = new("World") { turned };
        turned.LocalAngles = new(0, 18, 0);
        var picture = new CanvasMeshRenderer { EulerRotation = new(-35, 0, 0), RootTransform = world };
        // Kept for the button handlers, which change its channel. Single throws if the renderer
        // has any other number of providers.
        var provider = picture.MeshProviders.Single();
        provider.UVChannel = change.UVChannel;

        var single = Tile(Solids.Plain);
        RendererHelper.SetPerRendererTexture(single.Get<ModelRenderer>()!, Sprites.Coin);
        var wrapper = single.Object.Add(new MeshModificationWrapper());
        var exhibit = new SceneObject("Exhibit", Rect.Fill())
        {
            new SceneObject("Landscape", Rect.FromTopLeft(10, 60, 580, 580)) { picture, world },
            new SceneObject("One", Rect.FromTopLeft(10, 10, 130, 130))
            {
                single.Object, new CanvasMeshRenderer { EulerRotation = new(-90, 0, 0), RootTransform = single.Object },
            },
        };
        for (int i = 0; i < Changes.Length; i++)
        {
            var next = Changes[i];
            var (row, column) = Math.DivRem(i, 3);
            exhibit.Add(Button(next.Name, column, row, () =>
            {
                // Has to be set before Merge below, which reads it for each tile.
                change = next;
                provider.UVChannel = next.UVChannel;
                if (next.Modification is { } modification) wrapper.SetModifiedMesh(modification);
                else wrapper.RestoreOriginalMesh();
                Merge();
            }));
        }
        exhibit.Add(Button("Round hills", 0, 2, () => Raise(Round.Value)));
        exhibit.Add(Button("Sharp ridges", 1, 2, () => Raise(Sharp.Value)));
        return exhibit;

        void Raise(ABaseNoiseSettings settings)
        {
            noise = settings;
            Merge();
        }

        void Merge()
        {
            // Empty on the first call. Later it holds the IDs of the previous merge, which are
            // cleared once queued so that none is removed twice.
            foreach (var tile in merged) combiner.EnqueueMeshRemoval(tile);
            merged.Clear();
            var heights = new NoiseLayer { NoiseSettings = noise }.GetNoiseFilter()!;
            for (int i = 0; i < tiles.Length; i++)
            {
                // Centre of the tile in the unit square: i = 13 gives column 1 and row 1, so x and
                // z are both 1.5 / 12 = 0.125.
                var position = new Vector3(i % Tiles + 0.5f, 0, i / Tiles + 0.5f) / Tiles;
                // The noise is sampled at height 0, and its result becomes the height. This comes
                // before queuing, so that the merge gets the new place.
                tiles[i].Object.LocalPosition = position with { Y = heights.Evaluate(position) };
                merged.Add(combiner.EnqueueFilter(tiles[i], change.Modification));
            }
            combiner.Apply(OnMergeAction.DeactivateParentObject);
        }
    }

    static Button Button(string caption, int column, int row, Action press)
    {
        var button = Ui.Button(caption, Rect.FromTopLeft(10 + 196 * column, 648 + 64 * row, 188, 56), Buttons.Neutral.Small, new(22), out var label);
        label.Text = caption;
        button.Clicked += press;
        return button;
    }

    static ModelFilter Tile(Material material)
    {
        var tile = new ModelFilter { SharedModel = Solids.Cube() };
        _ = new SceneObject("Tile") { tile, new ModelRenderer { SharedMaterial = material } };
        return tile;
    }
}
