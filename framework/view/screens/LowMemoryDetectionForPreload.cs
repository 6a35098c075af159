using System.Collections;

namespace Framework;

/// <summary>When the computer is short of memory, screens and windows are no longer preloaded or kept loaded, also in later runs.</summary>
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
