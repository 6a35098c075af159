using System.Collections;

namespace Framework;

/// <summary>Switches off the preloading of screens and windows for good when the computer runs out of memory.</summary>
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
