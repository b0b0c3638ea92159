using Game.Data;

namespace Play;

/// <summary>One bot's way from a fresh save to the last boss, in a single game.</summary>
public static class CampaignCareer
{
    /// <summary>Yields each world when it has been played, and ends at one that was not won.</summary>
    public static IEnumerable<Career> Play(BotProfile player, int seed)
    {
        using HeadlessGame game = new(new HostOptions { Seed = (ulong)seed });
        Bot bot = new(player, (ulong)seed);

        for (int dungeon = 0; DataManager.Base.Dungeon.Has(dungeon); dungeon++)
        {
            Career world = Career.Play(game, dungeon, bot);
            yield return world;
            if (!world.HasWon)
                yield break;

            Shopper.Spend(game.Host, dungeon);
            PreparedSave.AddSideGains(game.Host, dungeon + 1, player.PlayTime);
        }
    }
}
