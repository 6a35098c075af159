using System.Numerics;

namespace Framework;

/// <summary>A pool of copies of one template. Returned copies are reused.</summary>
public class PooledObjects
{
    TemplatePool? _copies;
    bool _isDestroyed;

    /// <summary>The name of this pool, by which <see cref="SceneObjectPools.GetPool"/> finds it.</summary>
    public string ObjectID { get; private set; } = "";

    /// <summary>The parent of new copies if <c>TakeOut</c> is called without a <c>parent</c> argument.</summary>
    public SceneObject? ParentTransform { get; set; }

    /// <summary>
    /// Whether an object gets <see cref="ParentTransform"/> as its parent when it returns to the pool. Otherwise, it keeps its parent.
    /// </summary>
    public bool RecycleToParentTransform { get; set; }

    TemplatePool Copies => _isDestroyed ? throw new InvalidOperationException($"The pool \"{ObjectID}\" is destroyed.")
        : _copies ?? throw new InvalidOperationException("Pool not initialized!");

    /// <summary>Sets up the pool. Further calls are ignored.</summary>
    /// <param name="instantiate">Whether to create <paramref name="count"/> copies now.</param>
    public void Initialize(string objectID, Template template, int count, bool instantiate, SceneObject? parentTransform = null)
    {
        if (_copies != null) return;
        (ObjectID, ParentTransform, _copies) = (objectID, parentTransform, new TemplatePool(template));
        for (int i = 0; instantiate && i < count; i++) _copies.Put(Make(parentTransform));
    }

    /// <summary>Takes out a copy. A reused copy keeps the parent and the position that it had in the pool.</summary>
    public SceneObject TakeOut() => HandOut(Take());

    public SceneObject TakeOut(SceneObject? parent, bool keepWorldPlacement = true) => HandOut(Take(parent, keepWorldPlacement));

    public SceneObject TakeOut(SceneObject? parent, Vector3 position, Quaternion rotation) =>
        HandOut(Take(parent, keepWorldPlacement: true), position, rotation);

    /// <summary>Takes out a copy with a new parent and rotation. A reused copy keeps its position relative to the parent.</summary>
    public SceneObject TakeOut(SceneObject? parent, Quaternion rotation)
    {
        var copy = Take(parent, keepWorldPlacement: false);
        return HandOut(copy, copy.Position, rotation);
    }

    public SceneObject TakeOut(Vector3 position, Quaternion rotation) => HandOut(Take(), position, rotation);

    public SceneObject TakeOut(Vector3 position) => TakeOut(position, Quaternion.Identity);

    /// <summary>Returns a copy to the pool. Ignored if the copy was returned already, or if the pool was destroyed.</summary>
    public void Recycle(SceneObject copy)
    {
        if (_isDestroyed || !Copies.TryBeginReturn(copy)) return;
        if (RecycleToParentTransform) copy.SetParent(ParentTransform);
        OnRecycled(copy);
        Copies.Put(copy);
    }

    /// <summary>Destroys the pool and all copies in it. Copies that are in use stay.</summary>
    public void Destroy()
    {
        while (!_isDestroyed && _copies?.Take() is { } copy) copy.Destroy();
        _isDestroyed = true;
    }

    protected virtual void OnCreated(SceneObject copy) => copy.Active = false;

    /// <summary>Called when a copy is taken out of the pool, after its parent and position were set.</summary>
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
        copy.Position = position;
        copy.Rotation = rotation;
        return HandOut(copy);
    }
}
