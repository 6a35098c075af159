using System.Collections;

namespace Framework;

/// <summary>Registers when its loading routine has ended, which the boot loader runs.</summary>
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
