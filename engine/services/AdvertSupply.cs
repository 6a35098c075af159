namespace Engine;

/// <summary>A network has only so many videos for one player, and gets a new one now and then, whether he plays or not.</summary>
/// <param name="Videos">How many there were at that time.</param>
sealed record AdvertSupply(int Videos, DateTime CountedAt)
{
    const string File = "adverts.json";

    static TimeSpan RefillTime => TimeSpan.FromSeconds(ServiceSettings.Current.VideoRefillSeconds);

    /// <summary>0 while there are any.</summary>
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
        var (now, most) = (Run.Clock.UtcNow, ServiceSettings.Current.VideoSupply);
        var last = ServiceSettings.Read(File, new AdvertSupply(most, now));
        if (last.CountedAt > now) return last with { CountedAt = now }; // the clock was set back
        int more = (int)Math.Min(most, (now - last.CountedAt) / RefillTime);
        return last.Videos + more < most ? new(last.Videos + more, last.CountedAt + more * RefillTime) : new(most, now);
    }
}
