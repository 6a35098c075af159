namespace Game;

/// <summary>A view that follows whatever mode is played, while it is shown.</summary>
public abstract class AAutoGameModeBehaviour : AGameModeFollower
{
    protected override void OnShow() => Follow();

    protected override void OnHide() => LetGo();
}
