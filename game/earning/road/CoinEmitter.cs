/*
 * Starts a timed spray of coins and sounds for each payment and spawns the amount beside it; each
 * call keeps its own counts, so sprays can overlap.
 */
using System.Collections;
using Game.Model.Modes;
using Game.Model.Wallet;
using Game.Windows.Hud;

namespace Game.Earning.Road;

/// <summary>Where money comes out: coins spray, coins ring, and the amount rises.</summary>
public class CoinEmitter : AViewBehaviour
{
    const int ParticleEmitCount = 20, SoundEmitCount = 3;
    const float ParticleEmitDuration = 0.5f;

    public Particles? Particles { private get; init; }

    /// <summary>None for its own object.</summary>
    public SceneObject? CurrencyAddDisplayParent { private get; init; }

    public void DisplayEarnings(CurrencyAmount amount)
    {
        // An active object that is not visible still sprays and sounds; only the amount is left
        // out.
        if (!Object.ActiveInHierarchy) return;
        StartRoutine(Spray());
        if (IsVisible) CurrencyAddDisplay.Spawn(amount, CurrencyAddDisplayParent.OrNone() ?? Object, default);
    }

    IEnumerator Spray()
    {
        int emitted = 0, played = 0;
        for (float t = 0; t < 1; t += Run.Clock.Delta / ParticleEmitDuration)
        {
            // Totals due by now, not per frame: t = 0.5 gives 10 coins and 2 sounds, as 1.5 rounds
            // to even.
            int coins = (int)MathF.Ceiling(t * ParticleEmitCount), sounds = (int)MathF.Round(t * SoundEmitCount);
            if (Particles != null) Particles.Emit(coins - emitted);
            for (; played < sounds; played++)
                Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.CoinSplash, pitch: Chance.Range(0.9f, 1.5f));
            emitted = coins;
            yield return null;
        }
    }
}
