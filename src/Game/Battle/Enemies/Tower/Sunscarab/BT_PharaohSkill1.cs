using Game.Data;

namespace Game.Battle;

/// <summary>
/// Sunscarab: summons minions onto the free ones of some spawn points of the room, up to a limit of living ones. The step completes at
/// once, and the minions outlive their summoner.
/// </summary>
public sealed class BT_PharaohSkill1 : SkillTask, ISummoner, INeedsRoom
{
    /// <summary>The taken points. A point without a minion is reserved for one that is still coming through its portal.</summary>
    private readonly Dictionary<ESpawnPoint, ActorBase?> cacheEnemies = [];
    private ESpawnPoint[]? points;

    public required string SummonedId { get; init; }

    public string Vfx { get; init; } = TowerBossesFeature.SandPortal;

    /// <summary>Minions in one cast.</summary>
    public ValueConfigSearch MinionNumber { get; init; } = new("[{0}]Jars_Amount");

    public ValueConfigSearch Max { get; init; } = new("[{0}]Jars_Most");

    /// <summary>Spawn points in the order of preference, such as "P7;P9;P8".</summary>
    public ValueConfigSearch Pos { get; init; } = new("[{0}]Jars_Points");

    /// <summary>Null if the text names P0, which stands for no point, or something that is no spawn point.</summary>
    public static ESpawnPoint[]? ParsePoints(string text)
    {
        ESpawnPoint[] parsed = [.. text.Split(';').Select(static name => EnumText.TryParse(name, out ESpawnPoint point) ? point : ESpawnPoint.P0)];
        return parsed.Contains(ESpawnPoint.P0) ? null : parsed;
    }

    /// <summary>Whether a cast would summon anything.</summary>
    public bool HasRoom() => FindFreePoint(Caster) != null;

    public string? FindMissing(MapLayout map, SceneObject enemy) => INeedsRoom.MissingOf(map, ParsePoints(Pos.BoundTo(enemy).StringValue) ?? []);

    public override void Check(SkillCheck check)
    {
        check.Template(Vfx);
        check.Require(check.Bound(Pos).IsMissing || ParsePoints(Pos.StringValue) != null, $"needs spawn points other than P0 in \"{Pos.ConfigKey}\"");
    }

    protected override Task Act()
    {
        BattleFlows.Current.Run(Summon(Caster));
        return Task.CompletedTask;
    }

    private ESpawnPoint? FindFreePoint(ActorBase pharaoh)
    {
        foreach ((ESpawnPoint point, ActorBase? minion) in cacheEnemies)
        {
            if (minion is { IsAlive: false } or { IsDead: true })
                cacheEnemies.Remove(point);
        }

        foreach (ESpawnPoint point in points ??= ParsePoints(Pos.BoundTo(pharaoh.Object).StringValue) ?? [])
        {
            if (cacheEnemies.Count < Max.IntFor(pharaoh) && !cacheEnemies.ContainsKey(point))
                return point;
        }

        return null;
    }

    private async Task Summon(ActorBase pharaoh)
    {
        Offspring offspring = new(pharaoh, SummonedId);
        for (int left = MinionNumber.IntFor(pharaoh); left > 0 && pharaoh is { IsAlive: true, IsDead: false } && FindFreePoint(pharaoh) is { } point; left--)
        {
            BattleFlows.Current.Run(Spawn(offspring, point));
            await BattleFlows.Current.NextFrame();
        }
    }

    /// <summary>A spawn that fails frees its point again.</summary>
    private async Task Spawn(Offspring offspring, ESpawnPoint point)
    {
        cacheEnemies[point] = null;
        try
        {
            if (GameController.Instance?.GetLevelBuilder()?.CurrentMap?.GetPoint(point) is { } place)
                cacheEnemies[point] = await offspring.Spawn(place.Position, usePortal: true, vfxSpawn: Vfx);
        }
        finally
        {
            if (cacheEnemies[point] == null)
                cacheEnemies.Remove(point);
        }
    }
}
