using System.Collections;

namespace Framework;

/// <summary>
/// Implemented by components that load something while the game starts. The <see cref="GameLoader"/> finds them on the root objects of a
/// scene, and waits until they have loaded.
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
