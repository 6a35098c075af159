using System.Collections;

namespace Game;

/// <summary>
/// An animation of the banner for a new feature. It pauses while a window, an advert or the pop-up for a new level covers the game.
/// </summary>
public sealed class FeatureUnlockSequenceAction(Func<Tween> animate) : CustomTweenSequenceAction
{
    protected override Tween GetAnimation() => animate();

    protected override bool Advance(float delta)
    {
        if (!Interruptions.HasWindows && !Interruptions.IsUnderAdvert && SceneObject.FindFirst<LevelUpPopUp>() is not { IsSeen: true })
        {
            Tween!.Play();
            return base.Advance(delta);
        }
        Tween!.Pause();
        return false;
    }
}

public sealed class WaitForTapSequenceAction : ARoutineSequenceAction
{
    protected override IEnumerator RoutineMethod()
    {
        while (!Pointer.WentDown && !DefaultButton.IsKeyPressed) yield return null;
        Pointer.AbsorbDoubleClick();
    }
}
