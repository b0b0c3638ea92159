namespace GuildStore;

/// <summary>Rate limits with bursts, on the store's own clock.</summary>
internal sealed class Rates(GuildLimits limits, TimeProvider time)
{
    /// <summary>For each sender, the time at which the full burst is available again.</summary>
    private readonly Dictionary<(ERate, string), DateTimeOffset> rested = [];

    /// <exception cref="GuildUnavailableException">The sender is too fast.</exception>
    public void Take(ERate rate, string sender)
    {
        if (!TryTake(rate, sender))
            throw new GuildUnavailableException("Too many requests. Try again in a moment.");
    }

    public bool TryTake(ERate rate, string sender)
    {
        (double perSecond, double burstSeconds) = rate switch
        {
            ERate.Commands or ERate.Presence => (limits.CommandsPerSecond, limits.BurstSeconds),
            ERate.Chat => (limits.ChatMessagesPerSecond, limits.BurstSeconds),
            ERate.NewPlayers => (limits.NewPlayersPerMinuteAndAddress / 60.0, 60),
            _ => (limits.ReadsPerSecond, limits.BurstSeconds),
        };

        DateTimeOffset now = time.GetUtcNow();
        DateTimeOffset latest = now.AddSeconds(burstSeconds);
        lock (rested)
        {
            // A time beyond the burst means that the clock was set back.
            DateTimeOffset from = rested.TryGetValue((rate, sender), out DateTimeOffset until) && until > now && until <= latest.AddSeconds(1) ? until : now;
            DateTimeOffset next = from.AddSeconds(1 / perSecond);
            if (next > latest)
                return false;

            rested[(rate, sender)] = next;
            return true;
        }
    }

    public void ForgetIdle()
    {
        DateTimeOffset now = time.GetUtcNow();
        lock (rested)
        {
            foreach (((ERate, string) key, _) in rested.Where(entry => entry.Value < now))
                rested.Remove(key);
        }
    }
}
