using System.Collections;

namespace Game;

/// <summary>Shows that the player gets money, with flying coins, their sound and the amount.</summary>
public class CoinEmitter : AViewBehaviour
{
    public int ParticleEmitCount { get; init; } = 20;
    public int SoundEmitCount { get; init; } = 3;

    /// <summary>The duration of the coin effect, in seconds. The coins and their sounds are spread evenly over this time.</summary>
    public float ParticleEmitDuration { get; init; } = 0.5f;
    public Particles? ParticleSystem { get; init; }

    /// <summary>The parent of the text that shows the amount; null for the object of this component.</summary>
    public SceneObject? CurrencyAddDisplayParent { get; init; }

    /// <summary>How far the text that shows the amount rises, in screen units.</summary>
    public float AmountRise { get; init; } = CurrencyAddDisplay.UsualRise;

    public virtual void DisplayEarnings(CurrencyAmount amount)
    {
        if (!Object.ActiveInHierarchy) return;
        StartRoutine(Spray());
        if (IsVisible) CurrencyAddDisplay.Spawn(amount, CurrencyAddDisplayParent.OrNull() ?? Object, default, AmountRise);
    }

    /// <summary>Sprays one coin at once, and all other coins evenly over <see cref="ParticleEmitDuration"/>.</summary>
    IEnumerator Spray()
    {
        int emitted = 0, played = 0;
        for (float t = 0; t < 1; t += Run.Clock.Delta / ParticleEmitDuration)
        {
            Emit((int)MathF.Round(float.Lerp(1, ParticleEmitCount, t)));
            for (; played < (int)MathF.Round(t * SoundEmitCount); played++) PlayCoin();
            yield return null;
        }
        Emit(ParticleEmitCount);

        void Emit(int coins)
        {
            ParticleSystem.OrNull()?.Emit(coins - emitted);
            emitted = coins;
        }
    }

    static void PlayCoin() => RoadSounds.Play(static sounds => sounds.CoinSplash, pitch: Chance.Range(0.9f, 1.5f));
}
