namespace Framework;

/// <summary>Registers the <see cref="ISequencer"/> as a service. To be used in a scene that loads before the sequencer is needed.</summary>
public sealed class RegisterISequencer : Component
{
    protected override void OnStarted()
    {
        if (!AGame.IsServiceRegistered<ISequencer>()) AGame.RegisterService<ISequencer>(new Sequencer());
        Destroy();
    }
}
