namespace Framework;

/// <summary>Brings the sequencer into the game, from a scene that loads before anyone queues an action.</summary>
public sealed class RegisterISequencer : Component
{
    protected override void OnStarted()
    {
        if (!AGame.IsServiceRegistered<ISequencer>()) AGame.RegisterService<ISequencer>(new Sequencer());
        Destroy();
    }
}
