namespace Game;

/// <summary>A view that is linked to the current game mode while the view is visible.</summary>
public abstract class AAutoGameModeBehaviour : AGameModeFollower
{
    protected override void OnShow() => FollowGameMode();

    protected override void OnHide() => UnlinkFromGameMode();
}
