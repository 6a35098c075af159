using System.Collections;

namespace Framework;

/// <summary>A service manager that registers itself at the end of its loading routine, which the <see cref="GameLoader"/> runs.</summary>
public abstract class ALoadableServiceManager<T> : ABaseServiceManager<T>, IHasLoadingRoutine where T : class
{
    public virtual IEnumerator LoadingRoutine()
    {
        ApplyDestroyProtectionType();
        yield return LoadingRoutineInternal();
        OnLoaded();
    }

    public abstract float GetLoadingProgress();

    protected abstract IEnumerator LoadingRoutineInternal();
}
