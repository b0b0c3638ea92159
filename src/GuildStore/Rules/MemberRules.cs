using System.Text.Json;
using System.Text.Json.Nodes;

namespace GuildStore;

/// <summary>The rules for the player's own records.</summary>
internal static class MemberRules
{
    /// <summary>What the game calls a player whose account has no name.</summary>
    private const string Nameless = "Player";

    extension(Call call)
    {
        /// <summary>Only name and level are taken from the client; the other fields are set by the store.</summary>
        public async Task<Answer> PutMember(string name, int level)
        {
            await call.Records.LockPlayers([call.Player]);
            Member member = await call.Records.Member(call.Player, locks: true)
                ?? new Member { PlayerId = call.Player, LastOnlineTime = call.Now, Status = await call.Records.PresentPlayers([call.Player]) is [_] };
            member.Name = call.PlayerName(name);
            member.Level = Checks.SmallNumber(level);
            await call.Records.Put(member);
            return Answer.With(member);
        }

        public async Task<Answer> PutLoadout(LoadoutModel loadout)
        {
            Checks.SmallNumber(loadout.HeroId);
            Checks.SmallNumber(loadout.Level);
            Checks.SmallNumber(loadout.Star);
            Checks.Number(loadout.Dmg, GuildLimits.HighestStat);
            Checks.Number(loadout.Hp, GuildLimits.HighestStat);
            Checks.Number(loadout.Equipment.Count, call.Limits.LoadoutItems);
            foreach (LoadoutEquipmentModel? item in loadout.Equipment)
            {
                Checks.Id(item?.EquipmentId);
                Checks.SmallNumber(item!.Rarity);
                Checks.SmallNumber(item.Level);
            }

            await call.Records.Put(call.Player, loadout);
            return Answer.Done;
        }

        public async Task<Answer> ChangeValue(RecordPath path, string[] fields, string json)
        {
            if (path != new RecordPath(ENode.Member, call.Player) || fields is not [nameof(Member.Name) or nameof(Member.Level)])
            {
                JsonNode? stored = fields.Aggregate(GuildJson.Read<JsonNode>(await call.ReadRecord(path)), static (node, field) => (node as JsonObject)?[field ?? ""]);
                Checks.RequireRight(stored != null && stored.ToJsonString(GuildJson.Options) == json);
                return Answer.Done;
            }

            if (await call.Records.Member(call.Player, locks: true) is not { } member)
                return Answer.Failure(GuildFailures.NoMember);

            if (fields[0] == nameof(Member.Name))
                member.Name = call.PlayerName(Parse<string>(json));
            else
                member.Level = Checks.SmallNumber(Parse<int>(json));
            await call.Records.Put(member);
            return Answer.Done;
        }

        /// <summary>A name comes from the player's account, so what it may not have is cut rather than refused.</summary>
        private string PlayerName(string name)
        {
            name = Checks.WithoutInvisibleMarks(name);
            int length = Math.Min(name.Length, call.Limits.NameLength);
            if (length > 0 && char.IsHighSurrogate(name[length - 1]))
                length--;
            name = name[..length];
            return string.IsNullOrWhiteSpace(name) ? Nameless : name;
        }
    }

    private static T Parse<T>(string json)
    {
        try
        {
            return GuildJson.Read<T>(json) ?? throw new JsonException();
        }
        catch (JsonException)
        {
            throw new GuildRefusedException("The value has the wrong type.");
        }
    }
}
