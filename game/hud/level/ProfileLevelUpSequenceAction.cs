using System.Collections;

namespace Game;

/// <summary>Opens the pop-up for a new player level, and holds back other pop-ups until the player has tapped it.</summary>
public sealed class ProfileLevelUpSequenceAction(LevelUpPopUp popUp, LevelUpContext context, Action onFinished) : ARoutineSequenceAction
{
    protected override IEnumerator RoutineMethod()
    {
        bool isTapped = false;
        popUp.Activate(context, () => isTapped = true, onFinished);
        while (!isTapped) yield return null;
    }
}
