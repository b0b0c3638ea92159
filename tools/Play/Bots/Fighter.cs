using System.Numerics;
using Game.Battle;

namespace Play;

/// <summary>Plays one room: stays where the gun hits, backs away, dodges, hunts what is out of reach and takes the portal.</summary>
internal sealed class Fighter
{
    /// <summary>After so long without hurting an enemy, the bot looks for a better place.</summary>
    private const float Patience = 1.2f;

    /// <summary>After so long, even walking up to the enemy has not helped, and any other place is tried.</summary>
    private const float WanderAfter = 7;

    private const float WanderSeconds = 4;
    private const float JumpHoldSeconds = 0.3f;

    private readonly BaseGameplayController battle;
    private readonly BotProfile profile;
    private readonly RandomSource dice;
    private readonly Navigator navigator;
    private readonly Dangers dangers;
    private readonly Dodger dodger;

    private Steering? evasion;
    private Vector2 wanderGoal;
    private double nextDecision;
    private double jumpUntil;
    private double wanderUntil;
    private double lastProgress = Clock.Now;
    private float enemyHealth;

    public Fighter(BaseGameplayController battle, Map map, BotProfile profile, RandomSource dice)
    {
        (this.battle, Map, this.profile, this.dice) = (battle, map, profile, dice);
        navigator = new Navigator(map);
        dangers = new Dangers(profile, dice);
        dodger = new Dodger(map, dangers);
    }

    public Map Map { get; }

    private IReadOnlyList<ActorBase> Enemies => battle.GetEnemySpawnHandler().Enemies;

    public Steering Steer(ActorBase hero)
    {
        if (battle.IsStageCleared)
            return battle.Portal is { } portal ? navigator.GoTo(hero, portal.Position) : default;

        WatchProgress();
        Steering planned = Plan(hero);
        if (Clock.Now >= nextDecision)
            Decide(hero, planned);

        if (evasion == null && Clock.Now >= jumpUntil)
            return planned;

        navigator.Reset();
        return new Steering(evasion?.Direction ?? planned.Direction, Clock.Now < jumpUntil);
    }

    private void Decide(ActorBase hero, Steering planned)
    {
        nextDecision = Clock.Now + profile.DecisionSeconds;
        dangers.Look(hero.GetMidPos());
        evasion = dodger.Evade(hero, planned);
        if (evasion is { Jump: true } && Clock.Now > jumpUntil + TimeKeeper.Step)
            jumpUntil = Clock.Now + JumpHoldSeconds;
    }

    private void WatchProgress()
    {
        float health = 0;
        for (int i = 0; i < Enemies.Count; i++)
            health += Enemies[i].GetHealthPoint();

        if (health != enemyHealth || health == 0)
            (lastProgress, wanderUntil) = (Clock.Now, 0);
        enemyHealth = health;
    }

    private Steering Plan(ActorBase hero)
    {
        if (NearestEnemy(hero) is not { } enemy)
            return default;

        double idle = Clock.Now - lastProgress;
        if (idle > WanderAfter && Clock.Now > wanderUntil + WanderSeconds)
            (wanderGoal, wanderUntil) = (Map.Layout.FootOf(dice.Pick(Map.Routes.Places)), Clock.Now + WanderSeconds);
        if (Clock.Now < wanderUntil)
            return navigator.GoTo(hero, wanderGoal);
        if (idle > Patience)
            return navigator.GoTo(hero, enemy.Position);

        navigator.Reset();
        Vector2 away = hero.Position - enemy.Position;
        return away.Length() < profile.KeptDistance ? new Steering(away.X < 0 ? -1 : 1) : default;
    }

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
