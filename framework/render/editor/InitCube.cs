namespace Framework;

/// <summary>Gives the model on the same object a random size and a random shade of blue.</summary>
public sealed class InitCube : Component
{
    protected override void OnCreated()
    {
        using var seedScope = Chance.WithSeed(Object.Index); // a seed of its own, so that the game's other random numbers do not change
        Object.LocalScale *= Chance.Range(0.1f, 2);
        RendererHelper.SetPerRendererColor(Get<ModelRenderer>()!, new(0, 0, Chance.Range(0f, 1)));
    }
}
