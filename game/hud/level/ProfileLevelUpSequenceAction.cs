using System.Collections;

namespace Game;

/// <summary>Holds back other pop-ups until the player has tapped the celebration away.</summary>
public sealed class ProfileLevelUpSequenceAction(LevelUpPopUp popUp, LevelUpContext context, Action onFinished) : ARoutineSequenceAction
{
    protected override IEnumerator RoutineMethod()
    {
        bool goesOn = false;
        popUp.Activate(context, () => goesOn = true, onFinished);
        while (!goesOn) yield return null;
    }
}
