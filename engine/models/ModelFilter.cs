using System.Numerics;

namespace Engine;

/// <summary>Names the model that the <see cref="ModelRenderer"/> on its object stands for. Neither draws by itself.</summary>
public sealed class ModelFilter : Component
{
    Model? _own;

    /// <summary>Others may share it. Setting it ends the filter's own one.</summary>
    public Model? SharedModel { get; set => (field, _own) = (value, null); }

    /// <summary>Of this filter alone: a copy of the shared one, which is shown in its place from the first use on.</summary>
    public Model OwnModel
    {
        get
        {
            if (_own != null) return _own;
            _own = new() { IsResult = true };
            if (SharedModel != null) _own.Add(SharedModel, Matrix4x4.Identity);
            return _own;
        }
    }

    public Model? ShownModel => _own ?? SharedModel;
}
