using System.Numerics;

namespace Engine;

/// <summary>
/// The three-dimensional model of an object. A <see cref="ModelRenderer"/> on the same object defines its colour and material. Neither
/// component draws the model; a separate <see cref="Graphic"/> does.
/// </summary>
public sealed class ModelFilter : Component
{
    Model? _own;

    /// <summary>The model, which other objects may use, too. Setting it discards the <see cref="OwnModel"/>.</summary>
    public Model? SharedModel { get; set => (field, _own) = (value, null); }

    /// <summary>
    /// A copy of the <see cref="SharedModel"/> that no other object uses. If there is no copy yet, reading this property creates one. The
    /// copy is shown instead of the shared model until <see cref="SharedModel"/> is set again.
    /// </summary>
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
