namespace Framework;

/// <summary>Shows one of several named states.</summary>
public abstract class AMultiStateBehaviour : Component
{
    string _currentState = "";
    bool _isCreated;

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

    /// <returns>False if there is no state of this name.</returns>
    public bool ApplyState(string stateID)
    {
        _currentState = stateID;
        return Show(stateID);
    }

    /// <summary>Shows the state that has the same name as the enum value.</summary>
    public bool ApplyState(Enum stateID) => ApplyState(stateID.ToString());

    protected abstract bool Show(string stateID);
}

/// <summary>
/// Applies the presets of the current state. Properties without a preset in this state keep their values from the previous state.
/// </summary>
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

/// <summary>Activates the objects of the current state and deactivates those of all others.</summary>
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
