using System.Collections;

namespace Game;

/// <summary>Closes its window when nobody else does, by the window's own time.</summary>
public sealed class ClosesByItself : AWindowBehaviour
{
    public required float Seconds { get; init; }

    /// <summary>What the window then answers.</summary>
    public object? ReturnValue { get; init; }

    protected override void OnShow() => StartRoutine(Close());

    IEnumerator Close()
    {
        yield return new WaitForSecondsWindow(Object.GetComponentInParent<BaseWindowController>()!, Seconds);
        CloseWindow(result: ReturnValue);
    }
}
