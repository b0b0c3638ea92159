/*
 * Applies the rules for earning and spending guild points and honour. Donations, claims and
 * purchases each hand a rule to ChangeActivity, which locks and loads the player's guild and
 * activity, runs the rule on the objects in memory and stores the result. A rule makes its tests
 * before it changes anything, then credits through Pay or AddPoints. An expected refusal is
 * returned as a failure, while an unknown row or an impossible number throws before anything is
 * stored.
 */
namespace GuildStore;

/// <summary>Points, honour, crates, milestones and the shop. The store credits points and honour; the game credits all other loot.</summary>
internal static class ActivityRules
{
    extension(Call call)
    {
        public async Task<Answer> CreateActivity()
        {
            await call.Records.CreateActivity(call.Player);
            return Answer.Done;
        }

        /// <summary>Refused inside a guild, because a new record would make every crate claimable again.</summary>
        public async Task<Answer> DeleteActivity()
        {
            // A player without a member record passes, as does one whose record names no guild.
            if (await call.Records.Member(call.Player, locks: true) is { GuildId: not "" })
                return Answer.Failure(GuildFailures.AlreadyInAGuild);

            await call.Records.DeleteActivity(call.Player);
            return Answer.Done;
        }

        public Task<Answer> Donate(int points) => call.ChangeActivity((guild, activity) =>
        {
            AddPoints(guild, activity, points);
            return Answer.Done;
        });

        public Task<Answer> ClaimCrate(int id) => call.ChangeActivity((guild, activity) =>
        {
            ActivityTables.Crate crate = Row(ActivityTables.Crates, id);
            if (activity.IsClaimedCrate(id))
                return Answer.Failure(GuildFailures.AlreadyClaimed);
            if (guild.GuildPoint < crate.GuildPointRequire)
                return Answer.Failure(GuildFailures.NotEnough);

            activity.ClaimCrate(id);
            return Pay(guild, activity, crate.Reward);
        });

        public Task<Answer> ClaimMilestone(int id) => call.ChangeActivity((guild, activity) =>
        {
            ActivityTables.Milestone milestone = Row(ActivityTables.Milestones, id);
            // CanClaim gives only yes or no, so the claimed mark decides which reason the player
            // gets.
            if (!activity.Milestone.CanClaim(id, milestone.Mission, milestone.Target))
                return Answer.Failure(activity.IsClaimedMilestone(id) ? GuildFailures.AlreadyClaimed : GuildFailures.NotEnough);

            activity.ClaimMilestone(id);
            return Pay(guild, activity, milestone.Reward);
        });

        public Task<Answer> BuyShopItem(int id) => call.ChangeActivity((guild, activity) =>
        {
            ActivityTables.ShopItem item = Row(ActivityTables.Shop, id);
            // An item with another price has Honor 0, so it costs no honour here.
            if (activity.GuildHonorPoint < item.Honor)
                return Answer.Failure(GuildFailures.NotEnough);

            activity.GuildHonorPoint -= item.Honor;
            return Pay(guild, activity, item.Item);
        });

        /// <summary>Runs a rule on the player's guild and activity record, and stores both if it succeeds.</summary>
        private async Task<Answer> ChangeActivity(Func<Guild, GuildActivityPackage, Answer> rule)
        {
            // The guild comes before the activity in the order of locks. A guild_id in the member
            // record is not enough: the guild's own list must name the player too.
            if (await call.Records.GuildOf(call.Player, locks: true) is not { } guild || !guild.GuildMembers.Contains(call.Player))
                return Answer.Failure(GuildFailures.NotInAnyGuild);

            // A player without a record gets a new one, which is stored only if the rule succeeds.
            GuildActivityPackage activity = await call.Records.Activity(call.Player, locks: true) ?? new GuildActivityPackage(call.Player);
            // Remembered first, because the rule changes the guild object itself.
            int pointsBefore = guild.GuildPoint;
            Answer answer = rule(guild, activity);
            if (answer.Outcome == EOutcome.Success)
                await call.Records.Put(activity);
            // This looks at the points and not at the outcome, so a rule must not add points and
            // then return a failure.
            if (guild.GuildPoint != pointsBefore)
                await call.Records.PutPoints(guild.GuildId!, guild.GuildPoint);
            return answer;
        }
    }

    private static T Row<T>(IReadOnlyDictionary<int, T> table, int id) =>
        table.TryGetValue(id, out T? row) ? row : throw new GuildRefusedException($"There is no {typeof(T).Name} {id}.");

    /// <summary>
    /// Loot "Resource;HonorPoint;20" adds 20 honour and no points. The whole text goes back in the
    /// answer.
    /// </summary>
    private static Answer Pay(Guild guild, GuildActivityPackage activity, ActivityTables.Loot loot)
    {
        AddPoints(guild, activity, loot.Points);
        activity.GuildHonorPoint = Sum(activity.GuildHonorPoint, loot.Honor);
        return Answer.With(loot.Text);
    }

    private static void AddPoints(Guild guild, GuildActivityPackage activity, int points)
    {
        if (points == 0)
            return;

        // The same points count for the guild, for the player's own share and for the progress of
        // milestones.
        guild.GuildPoint = Sum(guild.GuildPoint, points);
        activity.GuildPoint = Sum(activity.GuildPoint, points);
        activity.Milestone.IncreaseTracker(EGuildMilestone.ContributeGuildPoint, points);
    }

    /// <summary>
    /// Refuses a negative amount, or one that would overflow, instead of wrapping round. At a total
    /// of 2147483600, 47 more are accepted and 48 throw.
    /// </summary>
    private static int Sum(int total, int more) => total + Checks.Number(more, int.MaxValue - total);
}
