/*
 * Checks the ways in which an enemy can be steered: state machines, state graphs, brains of
 * transitions, and behaviour trees. Tests build an enemy from a template with a small mind of its
 * own, let the duel spawn it and run the battle, then read its position, state or callbacks. Many
 * stand at x 30, far from the hero at 0, so that he does not disturb them. WithTree and Flying
 * make the templates, and a tree's nodes form one sequence.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

public sealed class EnemyMindTests : IDisposable
{
    private static readonly EnemyBody Mossback = new("Mossback", 1.1f, 1.1f);

    private readonly Duel duel = new();

    /// <summary>
    /// Taken from the keys below, so a patroller that is added there is tested without a further
    /// change.
    /// </summary>
    public static TheoryData<string> Patrols => [.. Patrollers.Keys];

    /// <summary>
    /// Four minds with the same task: walk, and turn at a wall or an edge. In the brain, a hit of
    /// the probe leads to the turning state; from there the question whether the actor is dead is
    /// false for a living one, and its false branch leads back to the patrol.
    /// </summary>
    private static Dictionary<string, Func<EnemyTemplate>> Patrollers => new()
    {
        ["state"] = () => EnemyFamilies.Runner(Mossback, new Callback(() => { })),
        ["graph"] = () => EnemyFamilies.Roller(Mossback),
        ["brain"] = () => new(Mossback, new AIBrainInput(new MachineBrain
        {
            LocalBrainTransition =
            [
                new(typeof(ActorPatrolState), new BrainTransition(new AICollideWithWallOrEdge { Probe = NearProbe }, typeof(ActorTurnAroundState))),
                new(typeof(ActorTurnAroundState), new BrainTransition(new AIDead(), FalseBranchState: typeof(ActorPatrolState))),
            ],
        }))
        { States = [new ActorPatrolState(), new ActorTurnAroundState()] },
        ["tree"] = () => WithTree(new WalkAction(), new CollideWithWallDecision { Probe = NearProbe }, new TurnAroundAction()),
    };

    /// <summary>
    /// Feels half a unit to either side, slightly above the feet. Each call gives a new probe, so
    /// minds do not share one.
    /// </summary>
    private static WallProbe NearProbe => new() { OffsetLeft = new(-0.5f, 0.1f), OffsetRight = new(0.5f, 0.1f) };

    public void Dispose() => duel.Dispose();

    [Fact]
    public void The_last_request_before_a_step_wins_and_callbacks_run_on_the_first_entry_only()
    {
        (int attacks, int pursuits) = (0, 0);
        // The tree merely asks whether the enemy is dead and requests no state, so the changes
        // come from the test alone.
        Character enemy = duel.Spawn(WithTree(new CheckDeadDecision()) with
        {
            States =
            [
                new ActorIdleState(),
                new ActorAttackState { ListStateEnterCallback = [new Callback(() => attacks++)] },
                new ActorPursuitState { ListStateEnterCallback = [new Callback(() => pursuits++)] },
            ],
        }, 30);

        for (int i = 0; i < 2; i++)
        {
            enemy.Machine.ChangeState<ActorAttackState>();
            enemy.Machine.ChangeState<ActorPursuitState>();
            // A request takes effect in the next step. In the first round the enemy is therefore
            // still idle here; in the second it is pursuing since the step before.
            Assert.Equal(i == 1, enemy.Machine.IsCurrentState<ActorPursuitState>());
            duel.Host.Run(0.1);
        }

        // The attack was replaced before each step and never entered. The pursuit was requested
        // twice, but its callback ran once.
        Assert.Equal((0, 1), (attacks, pursuits));
    }

    [Fact]
    public void The_dead_state_is_entered_once_and_its_children_leave_to_alternating_sides()
    {
        Character enemy = duel.Spawn(EnemyFamilies.Walker(Mossback) with
        {
            States = [new ActorRunAroundState(), new ActorDeadStateSpawnAlly { ChildId = "Cloverling" }],
        }, 30);
        duel.Kill(enemy);
        duel.Host.Run(0.4);

        // Three children for one death: a state entered twice would give more. The signs of their
        // speed show the sides, right, left, right.
        Assert.Equal([1, -1, 1], duel.Enemies.Select(child => MathF.Sign(child.MoveHandler!.CurrentMove.X)));
    }

    [Fact]
    public void Children_can_take_a_share_of_their_parents_health()
    {
        SpawnEnemyByDeadState split = new() { IdEnemy = "Enemy0", NumberChild = 2, HpChild = 0.25f };
        duel.Kill(duel.Spawn(EnemyFamilies.Runner(Mossback, split), 30));
        duel.Host.Run(0.4);

        // The parent has 100 health, so a share of 0.25 gives each child 25, as its maximum as
        // well as its current health.
        Assert.Equal([(25, 25), (25, 25)], duel.Enemies.Select(child => (child.GetHealthPoint(), child.GetStatValue(StatKey.Hp))));
    }

    [Theory]
    [MemberData(nameof(Patrols))]
    public void Every_kind_of_mind_turns_back_at_a_wall_and_at_an_edge(string kind)
    {
        // The platform reaches from 27 to 33 with its top at 3, and the wall on it begins at 32.
        // That leaves an edge on the left and a wall on the right.
        duel.Arena.AddGround(30, 2.8f, 6, 0.4f, isPlatform: true);
        duel.Arena.AddGround(32.5f, 4, 1, 2);
        Character enemy = duel.Spawn(Patrollers[kind](), 30, 3);
        List<float> places = [];
        // The condition is never true, so this runs for the full 12 seconds and notes a place at
        // each check.
        duel.Host.RunUntil(() =>
        {
            places.Add(enemy.Position.X);
            return false;
        }, 12);

        Assert.Equal(3, enemy.Position.Y, 0.05);
        // The first 300 places are skipped. After them the enemy must still reach both ends, so
        // one that turns once and then sticks fails.
        Assert.True(places[300..].Min() < 28.5f && places[300..].Max() > 30.5f, $"It stayed between {places[300..].Min()} and {places[300..].Max()}.");
    }

    [Theory]
    [InlineData(true, typeof(ActorAttackState))]
    [InlineData(false, typeof(ActorPursuitState))]
    public void A_true_core_transition_hides_the_local_ones_and_a_false_one_does_not(bool isCoreTrue, Type expected)
    {
        // A living enemy answers false to AIDead, and negating that gives true. So Always(true) is
        // true and Always(false) is false for as long as the enemy lives.
        BrainGroupDecision Always(bool answer) => new(new BrainGroupDecision.DecisionOperator(BrainGroupDecision.BooleanOperator.NONE, new AIDead(), IsNot: answer));
        // Both local transitions from the idle state are true. Without a true core transition the
        // enemy is expected in the pursuit, the target of the later one.
        Character enemy = duel.Spawn(new EnemyTemplate(Mossback, new AIBrainInput(new MachineBrain
        {
            CoreBrainTransition = [new(Always(isCoreTrue), typeof(ActorAttackState), typeof(ActorAttackState))],
            LocalBrainTransition = [new(typeof(ActorIdleState), new(Always(true), typeof(ActorCastSkillState)), new(Always(true), typeof(ActorPursuitState)))],
        }))
        { States = [new ActorIdleState(), new ActorAttackState(), new ActorCastSkillState(), new ActorPursuitState()] }, 30);

        duel.RunUntil(() => !enemy.Machine.IsCurrentState<ActorIdleState>());
        Assert.True(enemy.Machine.IsCurrentState(expected));
    }

    [Fact]
    public void A_state_graph_leaps_back_from_a_target_that_comes_close()
    {
        GraphState watch = new() { Id = 1, Actions = [new StopMovementStateAction(), new LookAtTargetAction()] };
        GraphState flee = new() { Id = 2, Actions = [new JumpBackAction(new Vector2(1, 0.1f), 20)] };
        // The enemy starts at 2, within the sight of 3, and so leaps at once. It returns to
        // watching when the target is no longer within 3.
        watch.Transitions.Add(new Transition(new TargetInSight(3), flee, new RemainInState()));
        flee.Transitions.Add(new Transition(new TargetInSight(3), FalseState: watch));
        Character enemy = duel.Spawn(new EnemyTemplate(Mossback, new StateMachineHandler(watch)), 2);

        duel.Host.Run(2);
        Assert.True(enemy.Position.X > 4);
        // Back in the watching state it faces left again, towards the hero at 0, although it leapt
        // to the right.
        Assert.Equal((1, -1), (enemy.Get<StateMachineHandler>().CurrentState!.Id, enemy.GetFacingDirection()));
    }

    [Fact]
    public void A_condition_with_a_count_waits_before_it_fails()
    {
        HasMaxSummon never = new() { Count = 3 };
        duel.Spawn(WithTree(never), 30);

        // With a count of 3 the first two failed answers are reported as running and the third as
        // a failure. Then the count starts afresh, so the fourth is running again.
        Assert.Equal([NodeState.Running, NodeState.Running, NodeState.Failure, NodeState.Running], Enumerable.Range(0, 4).Select(_ =>
        {
            duel.Host.Frame();
            return never.LastState!.Value;
        }));
    }

    [Fact]
    public void A_flyer_charges_to_where_the_target_stood_even_if_its_wind_up_is_replaced()
    {
        MoveTowardTargetAction charge = new() { MoveSpeedMultiplier = 4 };
        Character flyer = duel.Spawn(Flying(WithTree(new FindTargetDecision(), new ChaseAvailableDecision(0), charge, new StopMovementAction(), new CheckDeadDecision())), 6, 5);
        duel.Host.Run(0.1);
        // The hero leaves after the charge has picked its goal, so a flyer that kept following him
        // would end near 20 and not near 0.
        duel.Hero.SetPosition(new Vector2(20, 0));
        // Takes the place of the wind-up animation, whose end can then no longer start the charge.
        flyer.AnimationHandler!.SetIdle();

        duel.RunUntil(() => charge.LastState == NodeState.Success, 2);
        // The length of the position is its distance from the origin, where the hero first stood.
        Assert.InRange(flyer.Position.Length(), 0, 1);
    }

    [Fact]
    public void A_flyer_stays_in_its_area_and_does_not_stick_to_a_wall()
    {
        // The left face of the wall is at 31, which is also the upper limit for the flyer's
        // position.
        duel.Arena.AddGround(31.5f, 5, 1, 10);
        Character duskwing = duel.Spawn("Enemy22", 30, 4);
        for (int i = 0; i < 6; i++)
        {
            Vector2 before = duskwing.Position;
            // Six times in a row it must get more than one unit away from where it was, so a flyer
            // stuck at the wall runs into the time limit.
            duel.RunUntil(() => Vector2.Distance(before, duskwing.Position) > 1, 8);
            Assert.InRange(duskwing.Position.X, 25, 31);
        }
    }

    [Theory]
    [InlineData("random walk")]
    [InlineData("fly and turn")]
    [InlineData("random flight")]
    [InlineData("destinations")]
    [InlineData("wrap state")]
    [InlineData("wrap behaviour")]
    public void A_wanderer_goes_both_ways_and_stays_in_its_room(string kind)
    {
        // The inner faces of the two walls are at -5 and 5, the limits that are checked below.
        duel.Arena.AddGround(-5.5f, 10, 1, 20);
        duel.Arena.AddGround(5.5f, 10, 1, 20);
        // Far outside the room, so that no target draws the wanderer to one side.
        duel.Hero.SetPosition(new Vector2(50, 0));
        Character enemy = duel.Spawn(kind switch
        {
            "random walk" => WithTree(new SetRandomMoveStateAction()) with { States = [new ActorRandomMoveState()] },
            "fly and turn" => Flying(WithTree(new SetFlyTurnAroundStateAction())) with { States = [new ActorFlyTurnAround()] },
            "random flight" => Flying(WithTree(new SetFlyRandomStateAction())) with { States = [new ActorRandomFlyState { LegitZoneSize = new(8, 16) }] },
            "destinations" => Flying(WithTree(new InitAction(), new FindAvailableDestinationAction { LegitZoneSize = new(8, 16) }, new MoveToDestinationAction())),
            "wrap state" => WithTree(new SetEnemy7003PatrolStateAction()) with { States = [new ActorEnemy7003PatrolState { LeftSide = -3, RightSide = 3 }] },
            _ => WithTree(new CheckDeadDecision()) with { Behaviours = [new Enemy7003Patrol { LeftSide = -3, RightSide = 3 }] },
        }, 0, 3);

        foreach (int side in (int[])[1, -1, 1])
        {
            float from = enemy.Position.X;
            // Moves the starting point along while the enemy goes the wrong way and asks for one
            // unit from there. For side 1, starting at 0, an enemy that first goes to -2 is done
            // once it has passed -1.
            duel.RunUntil(() => (enemy.Position.X - (from = side * MathF.Min(side * from, side * enemy.Position.X))) * side > 1, 60);
            Assert.InRange(enemy.Position.X, -5, 5);
        }
    }

    [Fact]
    public void A_summoning_state_has_its_own_cooldown_and_can_limit_the_actors_life()
    {
        // The cooldown of one second and the life of two both start on entering the state, so
        // their ends can be told apart.
        BaseSkillState summon = new() { ValueCooldown = 1, ListStateEnterCallback = [new CooldownToDieActionState { TimeLive = 2 }] };
        Character totem = duel.Spawn(WithTree(new SpawnAllyAction("Cloverling", 2), new CheckDeadDecision()) with { States = [summon] }, 30);

        duel.Host.Run(0.5);
        Assert.Equal((true, 2), (summon.IsCoolingDown, duel.Enemies.Count));
        // Now at 1.5 seconds: the cooldown is over, but the totem has half a second left. The last
        // wait reaches to 2.1.
        duel.Host.Run(1);
        Assert.Equal((false, true), (summon.IsCoolingDown, totem.Object.IsActive));
        duel.RunUntil(() => !totem.Object.IsActive, 0.6);
    }

    [Fact]
    public void A_companion_copies_the_heros_damage_and_facing_until_it_stops()
    {
        Character companion = duel.Spawn(Flying(WithTree(new CheckDeadDecision())) with
        {
            Behaviours = [new CopyTargetStat { TargetType = ECharacterType.Player, TargetStat = StatKey.Dmg }, new FollowTarget { TargetType = ECharacterType.Player }],
        }, 30, 3);
        duel.Hero.MoveHandler!.Move(Vector2.UnitX);
        duel.Hero.SetBaseStat(StatKey.Dmg, 500);
        duel.Host.Run(0.2);
        // Read from the hero and not taken as 500, since his other modifiers may change the base
        // value.
        float copied = duel.Hero.GetStatValue(StatKey.Dmg);

        companion.BehaviourHandler!.StopBehaviours();
        // A change after the stop must not reach the companion, which keeps the copied damage and
        // the facing to the right.
        duel.Hero.SetBaseStat(StatKey.Dmg, 1);
        Assert.Equal((copied, 1), (companion.GetStatValue(StatKey.Dmg), companion.GetFacingDirection()));
    }

    [Fact]
    public void Pursuing_states_stand_still_without_a_target()
    {
        Character runner = duel.Spawn(WithTree(new SetMoveToTargetStateAction()) with { States = [new ActorRunToTargetState()] }, 30);
        Character flyer = duel.Spawn(Flying(WithTree(new SetFlyToTargetStateAction())) with { States = [new ActorFlyToTargetState()] }, 30, 4);
        duel.Host.Run(1);
        // The positions must be exactly the starting ones, so even a slight drift towards the hero
        // fails.
        Assert.Equal((30, 30), (runner.Position.X, flyer.Position.X));

        // At a distance of 6 he is noticed. The flyer must also come down from 4 to below 3, which
        // shows that it heads for him and not just to the left.
        duel.Hero.SetPosition(new Vector2(24, 0));
        duel.RunUntil(() => runner.Position.X < 27 && flyer.Position is { X: < 27, Y: < 3 }, 3);
    }

    [Fact]
    public void A_boss_enters_first_then_keeps_its_order_and_takes_a_late_skill_in()
    {
        List<int> casts = [];
        Messenger.AddListener(EventKey.OnCastSkill, (_, _, _, id) => casts.Add(id));
        // Each attack lasts one second, so the order of the casts depends on the cooldowns and not
        // on the length of the attacks.
        MultiTaskSkill Attack(int id, float cooldown) => new(id) { CooldownSkillValue = cooldown, Steps = [new ActorWaitTask(1)] };
        Character boss = duel.Spawn(EnemyFamilies.Boss(Mossback, Attack(0, 0), Attack(1, 0), Attack(2, 3.5f)), 15);

        duel.Host.Run(0.3);
        // The entrance is still running at this time, and no attack may come before it ends.
        Assert.False(boss.IsActivated);
        duel.RunUntil(() => casts.Count == 6);
        // The first two skills have no cooldown and alternate. The third becomes ready after 3.5
        // seconds, is taken in as the fifth cast, and the round goes on with skill 0.
        Assert.Equal([0, 1, 0, 1, 2, 0], casts);
    }

    [Fact]
    public void A_stunned_enemy_neither_walks_nor_attacks_until_the_stun_ends()
    {
        Character logback = duel.Spawn("Enemy24", 6);
        // The stun has to meet an attack that has already begun, as this is the harder case: its
        // hit must not come through.
        duel.RunUntil(() => logback.SkillEngine.IsBusy);
        logback.StatusEngine.AddStatus(duel.Hero, EStatus.Stun, this)!.SetDuration(4);
        // A short run lets the stun take hold before the place is noted.
        duel.Host.Run(0.1);
        Vector2 place = logback.Position;

        // Together with the 0.1 seconds above this is 3.9, just short of the four seconds of the
        // stun.
        duel.Host.Run(3.8);
        Assert.Equal((place, 0), (logback.Position, duel.Hits.Count));
        // The enemy has to recover as well: one that stayed frozen would never land this hit.
        duel.RunUntil(() => duel.Hits.Count > 0, 3);
    }

    /// <summary>
    /// A sequence goes on to the next node when one succeeds, so the order of the arguments is the
    /// order of the enemy's decisions and actions.
    /// </summary>
    private static EnemyTemplate WithTree(params TreeNode[] sequence) => new(Mossback, new BehaviourTree(new SequenceNode(sequence)));

    /// <summary>
    /// Copies the template with its tree and exchanges the actor and the mover, so states and
    /// behaviours can still be added with another copy.
    /// </summary>
    private static EnemyTemplate Flying(EnemyTemplate template) => template with { Actor = new EnemyFlyNormal(), Mover = new AirMoveHandler() };

    /// <summary>
    /// Lets a test pass a plain delegate where a state expects a callback object; the actor is not
    /// handed on.
    /// </summary>
    private sealed class Callback(Action action) : IStateEnterCallback
    {
        public void Action(ActorBase actor) => action();
    }
}
