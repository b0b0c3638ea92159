/*
 * Holds the values of the debug console and carries out its actions. Account actions change the
 * saves or grant loot, while battle actions reach the running battle through LevelStarter. The
 * hero is looked up on each use, so it follows a change of battle. Two hooks keep the switches in
 * force: the BeforeHit listener for Immune and OnUpdate for a hidden HUD.
 */
using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>The values and actions of the console. The values last until the game ends and are never saved.</summary>
public sealed class DebugOptions(DatasaveManager saves, DatabaseManager tables, LevelStarter levels) : Component
{
    private const int MapsToUnlock = 50;
    private const int Riches = 100_000;
    private const int Experience = 500;
    private const int TestEnemyHealth = 20_000;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>Whether the battle's HUD is visible.</summary>
    public bool UIEnable
    {
        get;
        set
        {
            field = value;
            ApplyHudAlpha();
        }
    } = true;

    /// <summary>Whether the hero takes no damage.</summary>
    public bool Immune { get; set; }

    /// <summary>The number of the <see cref="EBuff"/> that <see cref="SpawnBuff"/> casts.</summary>
    public int BuffID { get; set; }

    /// <summary>The id of the enemy that <see cref="SpawnEnemy"/> spawns, with or without the prefix "Enemy".</summary>
    public string EnemyID { get; set; } = "";

    public bool IsInBattle => Hero != null;

    private ActorBase? Hero => levels.GameController?.GetMainActor();

    public static void AddGold() => Credit(EResource.Gold, Riches);

    public static void AddGem() => Credit(EResource.Gem, Riches);

    public static void AddEXP() => Credit(EResource.Exp, Experience);

    public static void UnlockItem()
    {
        UICheatAllItemPanel.GrantAllItems(ERarity.Ultimate);
        AddGold();
        AddGem();
        // Grants 100,000 experience, not the 500 of AddEXP.
        Credit(EResource.Exp, Riches);
    }

    public void UnlockAllMap()
    {
        // Each call clears the next dungeon, so 50 calls advance the campaign step by step.
        for (int i = 0; i < MapsToUnlock; i++)
            saves.Dungeon.ClearNextDungeon();
        IHomeScreen.Current?.SetToCurrentMap();
    }

    public void UnlockHero()
    {
        foreach (EHero hero in EnumCollection.AllHeroes.Where(static hero => hero != EHero.NormalHero))
            saves.User.UnlockHero(hero);
    }

    public void SpawnBuff()
    {
        // Casting an int to an enum succeeds for undefined numbers too, so the table decides
        // whether the card exists.
        if (tables.Buff.Has((EBuff)BuffID))
            CastAbility((EBuff)BuffID);
        else
            CheatKit.Refuse($"There is no card {BuffID}.");
    }

    public void CastAbility(EBuff buff)
    {
        // Without a hero, as outside a battle, the cast is dropped without a message.
        if (Hero is not { } hero)
            return;

        Logger.Log($"Cast Debug: {buff}");
        Messenger.Broadcast(EventKey.CastBuff, hero, buff);
    }

    /// <summary>
    /// The id is tried with the prefix first: "Mossback" looks up "EnemyMossback", then "Mossback".
    /// The row found must also have a template under "Enemy/".
    /// </summary>
    public void SpawnEnemy()
    {
        // A missing battle, level builder, map or point all lead to this one refusal.
        if (levels.GameController is not { } battle || battle.GetLevelBuilder()?.CurrentMap?.GetPoint(ESpawnPoint.P0) is not { } point)
            CheatKit.Refuse("This room has no spawn point P0.");
        else if ((tables.Enemy.Get($"Enemy{EnemyID}") ?? tables.Enemy.Get(EnemyID)) is not { } row || !Host.Current.Templates.Has($"Enemy/{row.Id}"))
            CheatKit.Refuse($"There is no enemy \"{EnemyID}\".");
        else
            battle.Run(SpawnTestEnemy(battle, row, point));
    }

    public void ClearEnemy()
    {
        // Copied into an array first, because a deadly hit may change the handler's collection
        // during the loop. Without a battle the array is empty.
        ActorBase[] enemies = [.. levels.GameController?.GetEnemySpawnHandler()?.Enemies ?? []];
        foreach (ActorBase enemy in enemies)
            enemy.GetHit(new DamageSource(Hero, enemy, enemy.HealthHandler!.GetMaxHP(), Hero) { DamageType = EDamage.HeadShot }, Hero);
    }

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, (_, defender, hit) =>
    {
        if (Immune && defender == Hero)
            hit.Damage = new Stat(0);
    });

    /// <summary>Each battle has a new HUD.</summary>
    protected override void OnUpdate(float delta)
    {
        // Only the hidden state needs repeating each frame; the setter has already applied the
        // visible one.
        if (!UIEnable)
            ApplyHudAlpha();
    }

    private static void Credit(EResource resource, int amount) => Rewards.Grant(LootParams.Of(resource, amount));

    private static async Task SpawnTestEnemy(GameController battle, EnemyEntity row, INpcSpawnPoint point)
    {
        Character? enemy = await battle.GetEnemySpawnHandler()!.SpawnSingle(row.Id, level: 1, point.Position, delay: 1, usePortal: true);
        // The maximum is raised before the current health, so that the old maximum cannot cap it.
        enemy?.HealthHandler!.SetMaxHealth(TestEnemyHealth);
        enemy?.HealthHandler!.SetHealth(TestEnemyHealth);
    }

    /// <summary>
    /// Without a HUD the assignment is skipped, so UIEnable can be set at any time.
    /// </summary>
    private void ApplyHudAlpha() => GameUIPanel.Instance?.Alpha = UIEnable ? 1 : 0;
}
