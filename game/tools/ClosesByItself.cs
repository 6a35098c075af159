using System.Collections;

namespace Game;

/// <summary>
/// Closes its window after some seconds. <see cref="BaseWindowController.WindowTimeScale"/> can shorten or extend this time.
/// </summary>
public sealed class ClosesByItself : AWindowBehaviour
{
    public required float Seconds { get; init; }

    /// <summary>The result that the window returns when it closes by itself.</summary>
    public object? ReturnValue { get; init; }

    protected override void OnShow() => StartRoutine(Close());

    IEnumerator Close()
    {
        yield return new WaitForSecondsWindow(Object.GetComponentInParent<BaseWindowController>()!, Seconds);
        CloseWindow(result: ReturnValue);
    }
}
