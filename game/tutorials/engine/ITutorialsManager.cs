namespace Game.Tutorials.Engine;

/// <summary>Leads the player through what is new to him.</summary>
[OnComponents]
public interface ITutorialsManager
{
    /// <summary>Some tutorial has the player's attention.</summary>
    bool IsTutorialActive { get; }
}
