using System.Collections;

namespace Framework;

/// <summary>Once the machine is short of memory, no screen or window is loaded ahead or kept any more, nor in later runs.</summary>
public sealed class LowMemoryDetectionForPreload : Component
{
    protected override void OnStarted() => StartRoutine(Watch());

    static IEnumerator Watch()
    {
        do yield return Wait.RealSeconds(10);
        while (!Device.IsShortOfMemory);
        WindowManager.PreloadUserTurnedOn = ScreenManager.PreloadUserTurnedOn = false;
        GC.Collect();
    }
}
