using System.Numerics;

namespace Framework;

/// <summary>
/// Draws three-dimensional models as a graphic of a canvas. By default, a model whose coordinates range from -1 to 1 fills the shorter side
/// of the graphic.
/// </summary>
public sealed class CanvasMeshRenderer : Graphic
{
    SceneObject? _rootTransform;
    Vector3 _eulerRotation;
    float _explicitScale = 1;

    /// <summary>The providers of the models, in the order in which they are drawn.</summary>
    public List<ACanvasMeshProvider> MeshProviders { get; set; } = [];

    /// <summary>
    /// The object whose models are drawn, including those of its children. The positions of the models are relative to this object. Models
    /// that are added later are not drawn until this property is set again.
    /// </summary>
    public SceneObject? RootTransform
    {
        get => _rootTransform;
        set
        {
            _rootTransform = value;
            if (value != null) SetupSource(value);
        }
    }

    /// <summary>The rotation of the models, in degrees.</summary>
    public Vector3 EulerRotation { get => _eulerRotation; set => Change(ref _eulerRotation, value); }
    public float ExplicitScale { get => _explicitScale; set => Change(ref _explicitScale, value); }

    public void SetupSource(SceneObject root)
    {
        MeshProviders.Clear();
        using var renderers = TempList<ModelRenderer>.Rent();
        root.GetComponentsWithChildren(renderers);
        foreach (var renderer in renderers.OrderByDescending(static renderer => renderer is SkinnedModelRenderer))
            MeshProviders.Add(renderer.Get<CanvasSceneMeshProvider>() ?? renderer.Object.Add(
                renderer is SkinnedModelRenderer ? new CanvasSkinnedMeshProvider() : new CanvasSceneMeshProvider()));
    }

    /// <summary>Draws the models again in each frame, because they may have moved.</summary>
    protected override void OnFrame() => Rebuild();

    protected override void Build(Mesh mesh, Area area)
    {
        float scale = MathF.Min(area.Width, area.Height) / 2 * _explicitScale;
        var shared = Matrix4x4.CreateFromQuaternion(Angles.ToRotation(_eulerRotation)) * Matrix4x4.CreateScale(scale);
        float pixel = Screen.Width / Screen.Pixels.X / MathF.Abs(Object.WorldScale.X);
        foreach (var provider in MeshProviders)
        {
            if (provider == null) continue;
            var toRoot = _rootTransform == null ? Matrix4x4.Identity : provider.Object.MatrixTo(_rootTransform);
            provider.OnPopulateMesh(mesh, toRoot * shared, Color, pixel);
        }
    }
}
