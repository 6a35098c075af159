namespace Game;

/// <summary>Knows whether a feature may be shown.</summary>
[OnComponents]
public interface IUnlockProvider
{
    bool IsReadyToUnlock();
}
