using System.Numerics;
using Game.Battle;
using Game.Modes;

namespace Play;

/// <summary>Plays one room: stays where the gun hits, backs away, dodges, hunts what is out of reach and takes the portal.</summary>
internal sealed class Fighter
{
    /// <summary>After so long without hurting an enemy, the bot walks up to one even if it seems to have a clear shot.</summary>
    private const float Timeout = 4;

    /// <summary>After so long, even that has not helped, and any other place is tried.</summary>
    private const float WanderAfter = 10;

    /// <summary>The share of all enemies' health that the bot has to take for it to count.</summary>
    private const float LeastProgress = 0.01f;

    /// <summary>Added to the distance that the bot keeps, for a boss's wide body.</summary>
    private const float BossGirth = 1.5f;

    /// <summary>The bot stays in cover this long after it last saw a beam or its line, which bridges the pause between the two.</summary>
    private const float HideSeconds = 0.8f;

    /// <summary>A way to the portal that takes longer goes round in circles: a hero of another size can miss a jump every time.</summary>
    private const float SlowestExit = 20;

    private const float DefenderRange = 7;
    private const float WanderSeconds = 4;
    private const float SearchSeconds = 0.8f;
    private const float SameStorey = 0.9f;
    private const float JumpHoldSeconds = 0.3f;

    private readonly GameController battle;
    private readonly BotProfile profile;
    private readonly RandomSource dice;
    private readonly Navigator navigator;
    private readonly Dangers dangers;
    private readonly Dodger dodger;
    private readonly List<ActorBase> raidTargets = [];

    private Steering? evasion;
    private Vector2 wanderGoal;
    private Vector2 vantage;
    private Vector2? cover;
    private Vector2? ledge;
    private double aloftUntil;
    private double hideUntil;
    private double nextSearch;
    private double nextDecision;
    private double jumpUntil;
    private double wanderUntil;
    private double lastProgress = Clock.Now;
    private float lowestHealth;
    private int enemyCount;

    public Fighter(GameController battle, Map map, BotProfile profile, RandomSource dice)
    {
        (this.battle, Map, this.profile, this.dice) = (battle, map, profile, dice);
        navigator = new Navigator(map);
        dangers = new Dangers(profile, dice);
        dodger = new Dodger(map, dangers);
    }

    public Map Map { get; }

    /// <summary>What the bot goes for. In a raid it is the buildings, and only those defenders that come near.</summary>
    private IReadOnlyList<ActorBase> Enemies => battle is TowerHallGameController ? raidTargets : battle.GetEnemySpawnHandler()!.Enemies;

    public Steering Steer(ActorBase hero)
    {
        if (battle.IsStageCleared)
            return battle is BaseGameplayController { Portal: { } portal } ? navigator.GoTo(hero, WanderGoal(SlowestExit) ?? portal.Position) : default;

        if (battle is TowerHallGameController)
            FindRaidTargets(hero);
        WatchProgress();
        Steering planned = Plan(hero);
        if (Clock.Now >= nextDecision)
            Decide(hero, planned);

        if (evasion == null && Clock.Now >= jumpUntil)
            return planned;

        navigator.Reset();
        return new Steering(evasion?.Direction ?? planned.Direction, Clock.Now < jumpUntil);
    }

    /// <summary>Health that a duel gives back to the enemies. Without it, the bot would take its own hits for useless.</summary>
    public void NoteHealing(float health) => lowestHealth += health;

    private void FindRaidTargets(ActorBase hero)
    {
        raidTargets.Clear();
        raidTargets.AddRange(TowerHallModeManager.Instance!.Buildings.Where(static building => !building.IsDead));
        raidTargets.AddRange(battle.GetEnemySpawnHandler()!.Enemies.Where(enemy => Vector2.Distance(enemy.Position, hero.Position) < DefenderRange));
    }

    private void Decide(ActorBase hero, Steering planned)
    {
        nextDecision = Clock.Now + profile.DecisionSeconds;
        dangers.Look(hero.GetMidPos());
        WatchBeams(hero);
        WatchFloor(hero);
        evasion = dodger.Evade(hero, planned);
        if (evasion is { Jump: true } && Clock.Now > jumpUntil + TimeKeeper.Step)
            jumpUntil = Clock.Now + JumpHoldSeconds;
    }

    /// <summary>A boss's beams sweep the room or fill it, so the bot hides from them. It sidesteps those of other enemies.</summary>
    private void WatchBeams(ActorBase hero)
    {
        if (dangers.BeamSource is not { } source || !Enemies.Any(static enemy => enemy is EnemyBoss))
            return;

        if (Clock.Now >= hideUntil)
            cover = Vantage.FindCover(Map, hero, source);
        dangers.IgnoresWarningLines = cover != null;
        (hideUntil, lastProgress) = (Clock.Now + HideSeconds, Clock.Now);
    }

    private void WatchFloor(ActorBase hero)
    {
        if (!dangers.IsFloorHot)
            return;

        if (Clock.Now >= aloftUntil)
            ledge = Vantage.FindLedge(Map, hero);
        (aloftUntil, lastProgress) = (Clock.Now + HideSeconds, Clock.Now);
    }

    private void WatchProgress()
    {
        float health = 0;
        for (int i = 0; i < Enemies.Count; i++)
            health += Enemies[i].GetHealthPoint();

        // Enemies that heal as fast as the gun hurts them are no progress, and neither is a drone that hits while the gun does not.
        if (health < lowestHealth * (1 - LeastProgress) || Enemies.Count != enemyCount || health == 0)
            (lastProgress, wanderUntil, lowestHealth) = (Clock.Now, 0, health);
        enemyCount = Enemies.Count;
    }

    private Steering Plan(ActorBase hero)
    {
        if (NearestEnemy(hero) is not { } enemy)
            return default;

        if (Clock.Now < aloftUntil && ledge is { } aloft)
            return navigator.GoTo(hero, aloft);
        if (Clock.Now < hideUntil && cover is { } hidden)
            return navigator.GoTo(hero, hidden);

        if (WanderGoal(WanderAfter) is { } elsewhere)
            return navigator.GoTo(hero, elsewhere);
        if (Clock.Now - lastProgress > Timeout)
            return navigator.GoTo(hero, enemy.Position);

        // Backing away from a boss ends in a corner, so the bot looks for another place instead.
        bool isBoss = enemy is EnemyBoss;
        float kept = MathF.Min(profile.KeptDistance + (isBoss ? BossGirth : 0), Vantage.ReachOf(hero) - 1);
        if (!HasShot(hero) || (isBoss && Vector2.Distance(hero.Position, enemy.Position) < kept - 1))
        {
            if (Clock.Now >= nextSearch)
                (vantage, nextSearch) = (Vantage.Find(Map, hero, Enemies, kept) ?? enemy.Position, Clock.Now + SearchSeconds);
            return navigator.GoTo(hero, vantage);
        }

        navigator.Reset();
        Vector2 away = hero.Position - enemy.Position;
        bool isTooClose = MathF.Abs(away.Y) < SameStorey && MathF.Abs(away.X) < kept;
        return isTooClose ? new Steering(away.X < 0 ? -1 : 1) : default;
    }

    /// <summary>Once nothing has moved on for so many seconds, the bot tries some other place now and then.</summary>
    private Vector2? WanderGoal(float after)
    {
        if (Clock.Now - lastProgress > after && Clock.Now > wanderUntil + after)
            (wanderGoal, wanderUntil) = (dice.Pick([.. Vantage.Places(Map)]), Clock.Now + WanderSeconds);
        return Clock.Now < wanderUntil ? wanderGoal : null;
    }

    /// <summary>In the air the bot keeps to its route: the shot that it has there does not last.</summary>
    private static bool HasShot(ActorBase hero) =>
        hero.MoveHandler!.IsGrounded && hero.Sensor?.CurrentTarget is EnemyBase target && Vantage.IsClear(hero.Position, target.GetMidPos());

    private ActorBase? NearestEnemy(ActorBase hero)
    {
        ActorBase? nearest = null;
        for (int i = 0; i < Enemies.Count; i++)
        {
            if (!Enemies[i].IsDead && (nearest == null || Vector2.Distance(hero.Position, Enemies[i].Position) < Vector2.Distance(hero.Position, nearest.Position)))
                nearest = Enemies[i];
        }

        return nearest;
    }
}
