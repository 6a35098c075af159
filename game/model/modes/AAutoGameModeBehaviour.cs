namespace Game;

/// <summary>A view that follows the changes of the game mode while the view is visible.</summary>
public abstract class AAutoGameModeBehaviour : AGameModeFollower
{
    protected override void OnShow() => FollowGameMode();

    protected override void OnHide() => UnlinkFromGameMode();
}
