namespace Game;

/// <summary>Finds an object in the running game, so that the same tutorial works with every board and skin.</summary>
public abstract class ATutorialSceneObjectReference : DataAsset
{
    /// <summary>Returns the object to which this reference leads, or null if there is no such object at the moment.</summary>
    public abstract SceneObject? GetValue();
}

/// <summary>Finds the first component that passes <see cref="Fits"/>, and returns the same component until it no longer passes.</summary>
public abstract class ATutorialSceneObjectReferenceByType<T> : ATutorialSceneObjectReference where T : Component
{
    T? _found;

    public override SceneObject? GetValue() => Find()?.Object;

    protected T? Find()
    {
        if (_found == null || !Fits(_found)) _found = SceneObject.FindAll<T>().Find(Fits);
        return _found;
    }

    protected virtual bool Fits(T component) => true;
}

/// <summary>Refers to an object that an <see cref="ATutorialReferencesAssigner"/> has assigned.</summary>
public sealed class TutorialSceneObjectReference : ATutorialSceneObjectReference
{
    SceneObject? _value;

    public override SceneObject? GetValue() => _value.OrNull();

    public void SetValue(SceneObject value) => _value = value;
}

public sealed record TutorialReferencedObject(TutorialSceneObjectReference ReferenceID, SceneObject Value);

/// <summary>
/// Makes objects of a screen or window available to tutorials, by assigning them to the references that the tutorials use.
/// </summary>
public abstract class ATutorialReferencesAssigner : AViewBehaviour
{
    public IReadOnlyList<TutorialReferencedObject> ReferencedObjects { get; init; } = [];

    public void AssignReferences()
    {
        foreach (var (reference, value) in ReferencedObjects) reference.SetValue(value);
    }
}

/// <summary>
/// Makes objects of a window available to tutorials as soon as the window is created. To be used in windows that are created after a
/// tutorial has begun.
/// </summary>
public sealed class TutorialOnCreateReferencesAssigner : ATutorialReferencesAssigner
{
    protected override void OnCreated()
    {
        base.OnCreated();
        AssignReferences();
    }
}
