namespace Game;

/// <summary>Lets animation clips play the explosion sound of the current game mode.</summary>
public sealed class PlayExplosionSound : Component
{
    public void Play() => Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.Explosion);
}
