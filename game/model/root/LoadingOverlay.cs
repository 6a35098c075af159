namespace Game.Model.Root;

/// <summary>Covers everything and catches the pointer while screens change.</summary>
public sealed class LoadingOverlay : Component
{
    sealed class State
    {
        public LoadingOverlay? Instance;
        public int Pending;
    }

    static readonly PerRun<State> Here = new(() => new());

    public required CanvasGroup CanvasGroup { private get; init; }

    /// <summary>Moves.</summary>
    public required SceneObject Waiting { private get; init; }

    protected override void OnCreated()
    {
        Here.Value.Instance = this;
        SetActive(false);
    }

    /// <summary>Each start needs its finish.</summary>
    public static void StartLoading() => Count(1);

    public static void FinishLoading() => Count(-1);

    static void Count(int step)
    {
        var state = Here.Value;
        state.Pending = Math.Max(0, state.Pending + step);
        state.Instance.OrNone()?.SetActive(state.Pending > 0);
    }

    void SetActive(bool active) => (CanvasGroup.Alpha, CanvasGroup.BlocksPointer, Waiting.Active) = (active ? 1 : 0, active, active);
}
