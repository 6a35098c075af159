/*
 * Checks how models are merged and drawn. MeshCombiner queues models per material and merges them
 * on the next frame or in Apply, and the ID returned for each model allows its later removal.
 * MergedMesh instead gives each source model a bone, so the parts can still move separately.
 * CanvasMeshRenderer draws models below a root object as flat triangles, and its tests read the
 * resulting vertices. Most tests tell models apart by the x of the first vertex of Triangle, which
 * is 1 before scaling and moving.
 */
using System.Numerics;

namespace Tests;

public class SolidTests : GameTest
{
    readonly SceneObject _parent = new("models");

    public SolidTests() => Scenes.Active.Add(_parent);

    /// <summary>Returns a model with a single triangle. Vertices beyond the first three are not used by any triangle.</summary>
    static Model Triangle(int vertexCount = 3)
    {
        var model = new Model();
        // The corners are (1, 0), (0, 1) and (0, 2), repeated for further vertices. Only the first
        // has an x other than 0, so after scaling by 3 its x is 3 and identifies the model.
        // Surplus vertices merely take up room.
        for (int i = 0; i < vertexCount; i++) model.Vertices.Add(new(new(i % 3 == 0 ? 1 : 0, i % 3, 0), -Vector3.UnitZ));
        model.Triangles.AddRange([0, 1, 2]);
        return model;
    }

    /// <summary>
    /// GetMergedMeshes returns null until a material has a merged mesh, so call this only after
    /// something was merged.
    /// </summary>
    static IEnumerable<Model> Merged(MeshCombiner combiner) =>
        combiner.GetMergedMeshes()!.Select(static filter => filter.SharedModel!);

    /// <summary>In <paramref name="changes"/>, +2 merges a model of size 2, -2 removes it again, and | waits for the next frame.</summary>
    [Theory]
    [InlineData("+1 +2 +3", "1 2 3")]
    [InlineData("+1 +2 +3 | -2 +4", "1 3 4")]
    [InlineData("+1 +2 +3 +4 | -1 -3 | +5 -2", "4 5")]
    [InlineData("+1 +2 -1", "2")]
    [InlineData("+1 | -1 | +2", "2")]
    [InlineData("+1 +2 | -1 -1 | +3", "2 3")]
    public void Removing_one_3D_model_from_a_merged_model_does_not_change_the_other_models(string changes, string expected)
    {
        var combiner = _parent.Add<MeshCombiner>();
        // "given" keeps each ID, even after a removal, so that a row can remove the same model
        // twice. "ids" has only the models that should still be merged.
        Dictionary<int, MergedMeshID> given = [], ids = [];
        foreach (string change in changes.Split(' '))
        {
            // Sizes are single digits. For "|" the result is meaningless and not used.
            int size = change[^1] - '0';
            // Without a "|" between them, changes meet in the queue: in "+1 +2 -1" the first model
            // is removed before it was ever merged. A second removal of the same model must return
            // false, as ids.Remove does.
            if (change == "|") Frame();
            else if (change[0] == '+') ids[size] = given[size] = combiner.EnqueueMesh(Material.Sprite, Triangle(), Matrix4x4.CreateScale(size));
            else Assert.Equal(ids.Remove(size), combiner.EnqueueMeshRemoval(given[size]));
        }
        Frame();
        var model = Merged(combiner).Single();
        // The first corner of each triangle has the model's size as its x, so this lists the
        // remaining models in the order of their triangles. A wrong index after a removal would
        // show another size or 0.
        Assert.Equal(expected, string.Join(' ', model.Triangles.Chunk(3).Select(triangle => model.Vertices[triangle[0]].Position.X)));
        // Each source model has three vertices and three indices; a difference would mean that a
        // removal left vertices behind.
        Assert.Equal(model.Triangles.Count, model.Vertices.Count);

        var group = combiner.MaterialGroupDict[Material.Sprite];
        var held = group.SubMeshContainers.Single().SubMeshInfos;
        Assert.Equal(ids.Values.OrderBy(static id => id.ID), held.Select(static detail => detail.MergedMeshID));
        // The same details are kept in a list and in a dictionary by ID, and a removal has to
        // update both.
        Assert.Equal(held, group.SubMeshInfoDictionary.OrderBy(static pair => pair.Key).Select(static pair => pair.Value));
        // Removals close the gaps: if 2 is removed from 1, 2, 3 and 4 is added, model 4 has the
        // index 2 and both its starts are 6.
        Assert.Equal(Enumerable.Range(0, ids.Count).Select(static i => (i, 3 * i, 3 * i)),
            held.Select(static detail => (detail.MeshIndex, detail.VertexStart, detail.IndexStart)));
    }

    [Fact]
    public void A_model_is_added_to_the_first_merged_model_that_has_room_for_its_vertices()
    {
        var combiner = _parent.Add<MeshCombiner>();
        // A merged model holds at most 65,534 vertices. 5,000 does not fit behind 62,000 and opens
        // a second one; 3,000 and 534 still go into the first and fill it exactly; the last vertex
        // goes to the second, which gives 5,001.
        foreach (int vertexCount in new[] { 62_000, 5_000, 3_000, 534, 1 }) combiner.EnqueueMesh(Material.Sprite, Triangle(vertexCount), Matrix4x4.Identity);
        // A model that is too large even for an empty merged model is refused immediately, and the
        // queued ones are not affected.
        Assert.Throws<ArgumentException>(() => combiner.EnqueueMesh(Material.Sprite, Triangle(65_535), Matrix4x4.Identity));
        Frame();
        Assert.Equal([65_534, 5_001], Merged(combiner).Select(static model => model.Vertices.Count));
    }

    [Fact]
    public void Merged_3D_models_keep_their_position_and_cannot_be_merged_again()
    {
        var (filter, combiner) = (new ModelFilter { SharedModel = Triangle() }, new MeshCombiner());
        _parent.Add(new SceneObject("source", Rect.Centre(0, 0, 30, 0)) { filter, new ModelRenderer { SharedMaterial = Material.Sprite } });
        _parent.Add(new SceneObject("combiner", Rect.Centre(0, 0, 10, 0)) { combiner });
        combiner.Object.LocalScale = new(2);
        Assert.True(combiner.EnqueueFilter(filter).IsValid);
        // The position is taken when the filter is enqueued, so this later move must not show in
        // the merged model.
        filter.Object.AnchoredPosition = new(99, 0, 0);
        Frame();
        // The corner is at 30 + 1 = 31, the combiner at 10 with a scale of 2: (31 - 10) / 2 =
        // 10.5.
        Assert.Equal(10.5f, Merged(combiner).Single().Vertices[0].Position.X);
        // The child is the combiner's own merged model. Its filter is refused with an invalid ID,
        // so merged models are not merged into themselves.
        Assert.False(combiner.EnqueueFilter(combiner.Object.Child(0).Get<ModelFilter>()!).IsValid);
    }

    [Fact]
    public void MeshCombiner_can_draw_merged_models_with_another_material_and_position_the_models_relative_to_another_object()
    {
        Material other = Material.Blur(), special = Material.Recolor();
        var target = new SceneObject("target", Rect.Centre(0, 0, 5, 0));
        _parent.Add(target);
        var combiner = _parent.Add(new MeshCombiner { CustomSettings = [new(special, new(Material.Sprite))], TargetTransform = target });
        Assert.Null(combiner.GetMergedMeshes());
        // Creates the merged mesh for a material before any model uses it, which explains the
        // count of 0 vertices below.
        combiner.InitializeMaterialMergedMesh(special);
        combiner.EnqueueMesh(other, Triangle(), Matrix4x4.Identity);
        Frame();
        // The custom setting replaces the material "special" by Material.Sprite for drawing, while
        // "other" has no setting and is used as it is.
        Assert.Equal([Material.Sprite, other], combiner.GetMergedMeshes()!.Select(static filter => filter.Get<ModelRenderer>()!.SharedMaterial));
        Assert.Equal([0, 3], Merged(combiner).Select(static model => model.Vertices.Count));
        // The corner is at x = 1 in the world and the target at 5 plus the parent's position, so
        // relative to the target it is 1 - 5 = -4 less that position.
        Assert.Equal(-4 - _parent.Position.X, combiner.GetMergedMeshForMaterial(other)!.Single().SharedModel!.Vertices[0].Position.X);
        combiner.EnqueueFilter(Source(10));
        Assert.Throws<ArgumentOutOfRangeException>("onMergeAction", () => combiner.Apply((OnMergeAction)4));
    }

    /// <summary>
    /// Adds an active model with a renderer below the parent, at the given x. The corner that
    /// identifies it is then at x + 1.
    /// </summary>
    ModelFilter Source(float x)
    {
        var filter = new ModelFilter { SharedModel = Triangle() };
        _parent.Add(new SceneObject("source", Rect.Centre(0, 0, x, 0)) { filter, new ModelRenderer { SharedMaterial = Material.Sprite } });
        return filter;
    }

    /// <summary>
    /// Each row has a mesh modification and the three texture coordinates that it gives to a vertex. Before the modification, the first one
    /// is (1, 1) and the others are 0. Some modifications store the x and z of the model's position, here 2 and 3, as the second texture
    /// coordinate.
    /// </summary>
    public static TheoryData<IMeshModification, Vector2, Vector2, Vector2> Modifications => new()
    {
        { new MeshUVModification(new(0.5f), new(0.5f, 0)), new(1, 0.5f), default, default },
        { new MeshUVScaleModification(new(0.5f), new(0.5f, 0)), new(0.5f), default, new(0.5f, 0) },
        { new MeshUV1AndUV2Modification(new(0.5f), new(0.5f, 0)), new(1, 0.5f), new(2, 3), default },
        { new MeshUV2Modification(), new(1), new(2, 3), default },
        { new MeshUV123Modification(new(0.5f), new(0.25f, 0.75f), 2), new(0.5f), new(2, 3), new(0.25f, 2) },
    };

    /// <summary>
    /// In the first row, the scale 0.5 and the offset (0.5, 0) turn (1, 1) into (1, 0.5). The
    /// second row only scales and stores the offset as the third coordinate instead.
    /// </summary>
    [Theory]
    [MemberData(nameof(Modifications))]
    public void MeshCombiner_applies_a_mesh_modification_to_the_UVs_of_the_merged_3D_model_but_not_to_the_UVs_of_the_source_model(
        IMeshModification modification, Vector2 uv0, Vector2 uv1, Vector2 uv2)
    {
        var model = new Model();
        model.Vertices.Add(new(default, Vector3.UnitY, Vector2.One));
        var combiner = _parent.Add<MeshCombiner>();
        // The vertex lies at the origin, so the translation alone decides its position. Its y of 5
        // must not appear in any coordinate.
        combiner.EnqueueMesh(Material.Sprite, model, Matrix4x4.CreateTranslation(2, 5, 3), modification);
        Frame();
        var corner = Merged(combiner).Single().Vertices.Single();
        Assert.Equal([uv0, uv1, uv2], [corner.Uv(0), corner.Uv(1), corner.Uv(2)]);
        // Has to be checked before Apply is called on the model itself below, because that call
        // does change the source.
        Assert.Equal(Vector2.One, model.Vertices[0].Uv0);

        modification.Apply(model, Matrix4x4.CreateTranslation(2, 5, 3));
        corner = model.Vertices.Single();
        Assert.Equal([uv0, uv1, uv2], [corner.Uv(0), corner.Uv(1), corner.Uv(2)]);
    }

    [Fact]
    public void Modifying_the_model_of_one_ModelFilter_does_not_change_the_shared_model()
    {
        var (filter, shared) = (Source(0), Triangle());
        shared.AddSide(default, Vector3.UnitY, Vector3.One);
        filter.SharedModel = shared;
        // Without the offset, the coordinate 1 becomes 0.5 instead of 0.75. If the second call
        // scaled again, it would be 0.25.
        var modification = new MeshUV1AndUV2Modification(new(0.5f), new(0.25f)) { ApplyOffset = false };
        for (int i = 0; i < 2; i++) modification.Apply(filter); // the second call changes nothing
        var corner = filter.ShownModel!.Vertices[^1];
        // The second coordinate is the position of the object, not that of the vertex, which lies
        // at (1, 1, 1) in the model.
        Assert.Equal((new(0.5f), filter.Object.Position.xz), (corner.Uv0, corner.Uv1));
        // Restores only the first coordinate; the stored position remains in the second one.
        modification.Reset(filter);
        Assert.Equal((Vector2.One, corner.Uv1), (filter.ShownModel.Vertices[^1].Uv0, filter.ShownModel.Vertices[^1].Uv1));
        Assert.Equal((Vector2.One, Vector2.Zero), (shared.Vertices[^1].Uv0, shared.Vertices[^1].Uv1));

        // Shows the shared model again, since the cache finds a modified model by the shared one
        // it belongs to.
        filter.SharedModel = shared;
        var (wrapper, other) = (filter.Object.Add<MeshModificationWrapper>(), Triangle());
        // Returns false as long as nothing is cached for this model; the caller then has to create
        // the modified model.
        Assert.False(CachedMeshModifications.TrySetCachedModifiedMesh(wrapper));
        CachedMeshModifications.CacheModifiedMesh(shared, other);
        Assert.True(CachedMeshModifications.TrySetCachedModifiedMesh(wrapper));
        Assert.Same(other, filter.ShownModel);
        wrapper.RestoreOriginalMesh();
        Assert.Same(shared, filter.ShownModel);
    }

    [Fact]
    public void Each_part_of_a_MergedMesh_follows_its_own_bone()
    {
        for (int i = 1; i <= 3; i++) Source(10 * i);
        var merged = _parent.Add<MergedMesh>();
        // Deactivating the sources is what keeps the second call from merging them again.
        merged.MergeChildren(OnMergeAction.DeactivateParentObject);
        merged.MergeChildren(); // does nothing, because the models are now inactive
        var container = merged.Containers.Single();
        // Moves the second part only. Bake writes the current pose into a model, so its first
        // corner (21, 0, 0) becomes (21, 5, 0) while the others stay.
        container.Bones[1].LocalPosition = new(0, 5, 0);
        var shape = new Model();
        container.Bake(shape);
        Assert.Equal([new(11, 0, 0), new(21, 5, 0), new(31, 0, 0)], shape.Vertices.Chunk(3).Select(static part => part[0].Position));
    }

    [Fact]
    public void Enqueued_models_are_merged_into_one_mesh_that_Clear_removes()
    {
        var (merged, target) = (_parent.Add<MergedMesh>(), new SceneObject("target"));
        _parent.Add(target);
        (merged.TargetTransform, merged.Filters) = (target, [Source(10)]);
        // The two enqueued models are merged first, one passed as a filter and one as an object.
        // The filter in Filters is added by the next call, and all three end up as bones of one
        // container.
        merged.EnqueueFilter(Source(20)).EnqueueFilter(Source(30).Object).MergeEnqueued(OnMergeAction.DestroyParentObject);
        merged.MergeMeshFilters();
        Assert.Equal((target, 3), (merged.Containers.Single().Object.Parent, merged.Containers[0].Bones.Count));
        merged.Clear();
        // The merged object is counted as gone only after a frame has passed.
        Frame();
        Assert.Equal((0, 0, 0), (merged.Containers.Count, merged.Filters.Count, target.ChildCount));
    }

    [Fact]
    public void Each_vertex_keeps_its_colour_when_its_model_is_merged()
    {
        var (model, red) = (new Model(), Color.FromRgb(0xFF0000));
        model.AddSide(new(0, 0, 0), new(0, 1, 0), new(1, 0, 0));
        // Only the middle vertex is red, so colours that are mixed or assigned in another order
        // would be noticed.
        model.Vertices[1] = model.Vertices[1] with { Color32 = red };
        var combiner = _parent.Add<MeshCombiner>();
        combiner.EnqueueMesh(Material.Sprite, model, Matrix4x4.Identity);
        // Merges at once, so this test needs no frame before it draws.
        combiner.Apply();
        var renderer = new CanvasMeshRenderer { RootTransform = _parent };
        _parent.Add(new SceneObject("picture", Rect.Centre(2, 2)) { renderer });
        // Three of the four vertices are compared, because the fourth repeats the third.
        Assert.Equal([Color.White, red, Color.White], Sides(renderer).Single().Take(3).Select(static corner => (Color)corner.Color));
    }

    [Fact]
    public void A_MergedMeshID_is_invalid_if_GroupID_or_ID_is_0_and_a_DoubleShortID_stores_two_16_bit_numbers_in_one_32_bit_number()
    {
        // The first number is in the lower 16 bits and the second in the upper ones: 2 * 65,536 +
        // 1 = 131,073.
        Assert.Equal((131_073u, new DoubleShortID(131_073)), (new DoubleShortID(1, 2).ID, new DoubleShortID(1, 2)));
        Assert.Equal((1, 2), (new DoubleShortID(131_073).SubID1, new DoubleShortID(131_073).SubID2));
        Assert.Equal([false, false, true], new MergedMeshID[] { new(0, 5), new(3, 0), new(3, 5) }.Select(static id => id.IsValid));
    }

    /// <summary>
    /// Returns the drawn triangles without their soft edges. Each triangle has four vertices, the last two of which are equal.
    /// </summary>
    static IEnumerable<Vertex[]> Sides(CanvasMeshRenderer renderer) =>
        renderer.Mesh.Vertices.ToArray().Chunk(4).Where(static quad => quad.All(static corner => corner.Color.A == 255));

    /// <summary>
    /// Seen straight on, a cube shows one face of two triangles; turned by 45 degrees it shows two
    /// faces.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(45, 4)]
    public void Only_the_sides_of_a_model_that_face_the_viewer_are_drawn(float turn, int triangles)
    {
        var root = new SceneObject("root") { new SceneObject("cube") { new ModelFilter { SharedModel = Solids.Cube() }, new ModelRenderer() } };
        var renderer = new CanvasMeshRenderer { RootTransform = root, EulerRotation = new(0, turn, 0) };
        _parent.Add(new SceneObject("picture", Rect.Centre(200, 100)) { renderer, root });
        Frame();
        var sides = Sides(renderer).ToArray();
        Assert.Equal(triangles, sides.Length);
        // Half an edge of the cube measures 50 in the picture. Turned by 45 degrees, half the
        // diagonal reaches furthest, about 70.7.
        Assert.Equal(50 * (turn == 0 ? 1 : MathF.Sqrt(2)), sides.Max(static side => side.Max(static corner => corner.Position.X)), 0.001f);
        // Redrawing in each of 100 frames must not allocate any memory.
        Assert.Equal(0, Garbage.Of(100, _ => Frame()));
    }

    [Fact]
    public void The_farther_sides_of_a_model_are_drawn_before_the_nearer_ones()
    {
        var model = new Model();
        // Each side is as wide as its z, so its largest x tells which one it is. They are added as
        // 2, 3, 1, an order that is correct neither forwards nor backwards, so only sorting by
        // depth gives 3, 2, 1.
        foreach (int z in new[] { 2, 3, 1 }) model.AddSide(new(0, 0, z), new(0, z, z), new(z, 0, z));
        var root = new SceneObject("root")
        {
            new ModelFilter { SharedModel = model }, new ModelRenderer(), new CanvasSceneMeshProvider { Material = Material.Text },
        };
        var renderer = new CanvasMeshRenderer { RootTransform = root };
        _parent.Add(new SceneObject("picture", Rect.Centre(2, 2)) { renderer, root });
        // The provider hands its material to the ModelRenderer on the same object, which had none
        // set.
        Assert.Same(Material.Text, root.Get<ModelRenderer>()!.SharedMaterial);
        Assert.Equal([3, 2, 1], Sides(renderer).Select(static side => side.Max(static corner => corner.Position.X)));
    }
}
