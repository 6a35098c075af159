using System.Numerics;

namespace Framework;

/// <summary>Hands out copies of one template and takes them back for the next time.</summary>
public class PooledObjects
{
    TemplatePool? _shelf;
    bool _isDestroyed;

    /// <summary>The pool's name.</summary>
    public string ObjectID { get; private set; } = "";

    /// <summary>Where copies are made that are not told another place.</summary>
    public SceneObject? ParentTransform { get; set; }

    /// <summary>What comes back waits under <see cref="ParentTransform"/>, not where it was.</summary>
    public bool RecycleToParentTransform { get; set; }

    TemplatePool Copies => _isDestroyed ? throw new InvalidOperationException($"The pool \"{ObjectID}\" is destroyed.")
        : _shelf ?? throw new InvalidOperationException("Pool not initialized!");

    /// <summary>Only the first call counts.</summary>
    /// <param name="instantiate">Makes the first copies now.</param>
    public void Initialize(string objectID, Template template, int count, bool instantiate, SceneObject? parentTransform = null)
    {
        if (_shelf != null) return;
        (ObjectID, ParentTransform, _shelf) = (objectID, parentTransform, new TemplatePool(template));
        for (int i = 0; instantiate && i < count; i++) _shelf.Put(Make(parentTransform));
    }

    /// <summary>One that was out before stays where it is.</summary>
    public SceneObject TakeOut() => HandOut(Take());

    public SceneObject TakeOut(SceneObject? parent, bool keepWorldPlacement = true) => HandOut(Take(parent, keepWorldPlacement));

    public SceneObject TakeOut(SceneObject? parent, Vector3 position, Quaternion rotation) =>
        HandOut(Take(parent, keepWorldPlacement: true), position, rotation);

    /// <summary>Lies in its parent as it did before, but turned.</summary>
    public SceneObject TakeOut(SceneObject? parent, Quaternion rotation)
    {
        var copy = Take(parent, keepWorldPlacement: false);
        return HandOut(copy, copy.Position, rotation);
    }

    public SceneObject TakeOut(Vector3 position, Quaternion rotation) => HandOut(Take(), position, rotation);

    public SceneObject TakeOut(Vector3 position) => TakeOut(position, Quaternion.Identity);

    /// <summary>A second return is ignored, and so is one after the pool's end.</summary>
    public void Recycle(SceneObject copy)
    {
        if (_isDestroyed || !Copies.Expect(copy)) return;
        if (RecycleToParentTransform) copy.SetParent(ParentTransform);
        OnRecycled(copy);
        Copies.Put(copy);
    }

    /// <summary>With all that wait here. What is out stays.</summary>
    public void Destroy()
    {
        while (!_isDestroyed && _shelf?.Take() is { } copy) copy.Destroy();
        _isDestroyed = true;
    }

    /// <summary>A new one was made.</summary>
    protected virtual void OnCreated(SceneObject copy) => copy.Active = false;

    /// <summary>It stands in its place.</summary>
    protected virtual void OnTakenOut(SceneObject copy) => copy.Active = true;

    protected virtual void OnRecycled(SceneObject copy) => copy.Active = false;

    SceneObject Take() => Copies.Take() ?? Make(ParentTransform);

    SceneObject Take(SceneObject? parent, bool keepWorldPlacement)
    {
        if (Copies.Take() is not { } copy) return Make(parent);
        copy.SetParent(parent, keepWorldPlacement);
        return copy;
    }

    SceneObject Make(SceneObject? parent)
    {
        var copy = Copies.Make(parent);
        OnCreated(copy);
        return copy;
    }

    SceneObject HandOut(SceneObject copy)
    {
        OnTakenOut(copy);
        return copy;
    }

    SceneObject HandOut(SceneObject copy, Vector3 position, Quaternion rotation)
    {
        (copy.Position, copy.Rotation) = (position, rotation);
        return HandOut(copy);
    }
}
