using System.Collections;

namespace Framework;

/// <summary>
/// Implemented by components that load something while the game starts. If <see cref="SceneSetup.RunLoadingRoutines"/> is set for a scene,
/// the <see cref="GameLoader"/> runs the first such component on each root object, and waits until all of them have loaded.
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
