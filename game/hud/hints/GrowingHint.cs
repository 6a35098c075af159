namespace Game;

/// <summary>A hint that grows when it appears, and shrinks before it disappears. Its object must be inactive at first.</summary>
public sealed class GrowingHint : MutuallyExclusiveSceneObject
{
    const float Delay = 0.5f, Duration = 0.3f;

    bool _isShown;

    public override void SetActiveMutex(bool active)
    {
        if (_isShown == active) return; // otherwise, a repeated call would restart the animation
        _isShown = active;
        Tweens.Kill(Object);
        if (active)
        {
            if (!Object.Active) Object.LocalScale = default;
            Object.Active = true;
            Object.TweenScale(1, Duration).WithEase(Eases.OutBack).After(Delay);
        }
        else Object.TweenScale(0, Duration).WithEase(Eases.InBack).OnComplete(() => Object.Active = false);
    }
}
