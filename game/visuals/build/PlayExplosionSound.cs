namespace Game;

/// <summary>For the clips of templates.</summary>
public sealed class PlayExplosionSound : Component
{
    public void Play() => Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.Explosion);
}
