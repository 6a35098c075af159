namespace Framework;

/// <summary>Several looks with names, one of which is shown.</summary>
public abstract class AMultiStateBehaviour : Component
{
    string _currentState = "";
    bool _isCreated;

    /// <summary>The state that is shown.</summary>
    public string CurrentState
    {
        get => _currentState;
        set
        {
            _currentState = value;
            if (_isCreated) Show(value);
        }
    }

    protected override void OnCreated()
    {
        _isCreated = true;
        Show(_currentState);
    }

    /// <returns>False when there is no such state.</returns>
    public bool ApplyState(string stateID)
    {
        _currentState = stateID;
        return Show(stateID);
    }

    /// <summary>The state with the value's name.</summary>
    public bool ApplyState(Enum stateID) => ApplyState(stateID.ToString());

    protected abstract bool Show(string stateID);
}

/// <summary>What a state does not name stays as the state before it left it.</summary>
public sealed class MultiStatePresetBehaviour : AMultiStateBehaviour
{
    public required IReadOnlyDictionary<string, IReadOnlyList<AStateValuePreset>> StatePresets { get; init; }

    protected override bool Show(string stateID)
    {
        if (!StatePresets.TryGetValue(stateID, out var preset)) return false;
        preset.Apply();
        return true;
    }
}

/// <summary>Only the objects of the current state are active.</summary>
public sealed class MultiStateSceneObjectBehaviour : AMultiStateBehaviour
{
    public required IReadOnlyDictionary<string, IReadOnlyList<SceneObject>> StatePresets { get; init; }

    protected override bool Show(string stateID)
    {
        bool isKnown = StatePresets.TryGetValue(stateID, out var shown);
        foreach (var targets in StatePresets.Values)
            foreach (var target in targets) target.Active = isKnown && shown!.Contains(target);
        return isKnown;
    }
}
