namespace Engine;

/// <summary>Names the model that the <see cref="ModelRenderer"/> on its object stands for. Neither draws by itself.</summary>
public sealed class ModelFilter : Component
{
    public Model? SharedModel { get; set; }
}
