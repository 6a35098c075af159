namespace Engine;

/// <summary>The limited number of videos that a player can watch. It grows again with time, also while the game is closed.</summary>
/// <param name="Videos">The number of videos that were left at the time <paramref name="CountedAt"/>.</param>
sealed record AdvertSupply(int Videos, DateTime CountedAt)
{
    const string File = "adverts.json";

    static TimeSpan RefillTime => TimeSpan.FromSeconds(ServiceSettings.Current.VideoRefillSeconds);

    /// <summary>The time until the player can watch another video, in seconds; 0 if a video is left.</summary>
    public static float SecondsToNextVideo
    {
        get
        {
            var supply = Count();
            return supply.Videos > 0 ? 0 : (float)(supply.CountedAt + RefillTime - Run.Clock.UtcNow).TotalSeconds;
        }
    }

    public static void Take()
    {
        var supply = Count();
        ServiceSettings.Write(File, supply with { Videos = Math.Max(0, supply.Videos - 1) });
    }

    static AdvertSupply Count()
    {
        var now = Run.Clock.UtcNow;
        int max = ServiceSettings.Current.VideoSupply;
        var last = ServiceSettings.Read(File, new AdvertSupply(max, now));
        if (last.CountedAt > now) return last with { CountedAt = now }; // the clock was set back
        int added = (int)Math.Min(max, (now - last.CountedAt) / RefillTime);
        return last.Videos + added < max ? new(last.Videos + added, last.CountedAt + added * RefillTime) : new(max, now);
    }
}
