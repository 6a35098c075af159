namespace Framework;

/// <summary>Makes the model on its object smaller or larger by chance, and more or less blue.</summary>
public sealed class InitCube : Component
{
    protected override void OnCreated()
    {
        using var lot = Chance.WithSeed(Object.Index); // the game's own draws go on as if there was nothing to see
        Object.LocalScale *= Chance.Range(0.1f, 2);
        RendererHelper.SetPerRendererColor(Get<ModelRenderer>()!, new(0, 0, Chance.Range(0f, 1)));
    }
}
