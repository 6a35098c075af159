using System.Collections;

namespace Framework;

/// <summary>
/// Implemented by components that have to load. The <see cref="GameLoader"/> waits for those on the root objects of a scene.
/// </summary>
public interface IHasLoadingRoutine
{
    IEnumerator LoadingRoutine();

    /// <summary>
    /// Returns the loading progress from 0 to 1. The <see cref="GameLoader"/> waits until the progress is 1, not until
    /// <see cref="LoadingRoutine"/> ends.
    /// </summary>
    float GetLoadingProgress();
}
