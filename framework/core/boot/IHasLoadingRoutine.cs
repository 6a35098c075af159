using System.Collections;

namespace Framework;

/// <summary>A component on a root object of a scene whose loading the <see cref="GameLoader"/> waits for.</summary>
public interface IHasLoadingRoutine
{
    IEnumerator LoadingRoutine();

    /// <summary>Returns the progress from 0 to 1. The loader waits until this is 1, not until the routine ends.</summary>
    float GetLoadingProgress();
}
