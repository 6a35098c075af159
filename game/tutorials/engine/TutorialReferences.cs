namespace Game;

/// <summary>Names an object of the screen, so that one lesson serves every board and look.</summary>
public abstract class ATutorialSceneObjectReference : DataAsset
{
    /// <summary>None while there is nothing of that kind.</summary>
    public abstract SceneObject? GetValue();
}

/// <summary>The first component of a type that fits, for as long as it does.</summary>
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

/// <summary>Whatever a <see cref="ATutorialReferencesAssigner"/> has put in.</summary>
public sealed class TutorialSceneObjectReference : ATutorialSceneObjectReference
{
    SceneObject? _value;

    public override SceneObject? GetValue() => _value.OrNull();

    public void SetValue(SceneObject value) => _value = value;
}

public sealed record TutorialReferencedObject(TutorialSceneObjectReference ReferenceID, SceneObject Value);

/// <summary>Makes objects of its scene known to the lessons.</summary>
public abstract class ATutorialReferencesAssigner : AViewBehaviour
{
    public IReadOnlyList<TutorialReferencedObject> ReferencedObjects { get; init; } = [];

    public void AssignReferences()
    {
        foreach (var (reference, value) in ReferencedObjects) reference.SetValue(value);
    }
}

/// <summary>For windows that are made after the lesson has begun.</summary>
public sealed class TutorialOnCreateReferencesAssigner : ATutorialReferencesAssigner
{
    protected override void OnCreated()
    {
        base.OnCreated();
        AssignReferences();
    }
}
