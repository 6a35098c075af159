using System.Collections;

namespace Framework;

/// <summary>On a root object of a scene: the boot loader goes on when this has loaded.</summary>
public interface IHasLoadingRoutine
{
    IEnumerator LoadingRoutine();

    /// <summary>From 0 to 1. What counts is this, not the end of the routine.</summary>
    float GetLoadingProgress();
}
