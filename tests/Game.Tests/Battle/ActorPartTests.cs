using System.Numerics;
using Engine;
using Game.Battle;
using Game.Visuals;

namespace Game.Tests;

public sealed class ActorPartTests : IDisposable
{
    private readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    [Fact]
    public void Previous_state_is_compared_by_its_class_or_by_its_direct_base_class()
    {
        Fsm machine = Spawn(new ActorIdleState(), new ActorFlyTurnAround()).Get<Fsm>();
        machine.ChangeState<ActorFlyTurnAround>();
        duel.Host.Run(0.1);
        Assert.Equal((true, false), (machine.IsCurrentState<ActorRunAroundState>(allowBaseType: true), machine.IsCurrentState<ActorRunAroundState>()));

        machine.ChangeToIdleState();
        duel.Host.Run(0.1);
        Assert.True(machine.IsCurrentState<ActorIdleState>());
        Assert.Equal((true, false), (machine.IsPreviousState<ActorFlyTurnAround>(), machine.IsPreviousState<ActorRunAroundState>()));
        Assert.Equal((false, true), (machine.IsPreviousState<ActorFlyTurnAround>(allowBaseType: true), machine.IsPreviousState<ActorRunAroundState>(allowBaseType: true)));
    }

    [Fact]
    public void Resetting_a_skill_state_ends_its_cooldown_and_sets_the_next_one()
    {
        BaseSkillState state = new() { ValueCooldown = 2 };
        Character enemy = Spawn(state);
        enemy.Machine.ChangeState<BaseSkillState>();
        duel.Host.Run(0.5);
        Assert.InRange(state.CooldownTimer, 1.4f, 1.6f);

        state.ResetCoolDown(1);
        Assert.Equal((false, 0, 1), (state.IsCoolingDown, state.CooldownTimer, state.Cooldown));
    }

    [Fact]
    public void Sensor_finds_the_hero_unless_a_wall_or_the_caller_excludes_it()
    {
        Character enemy = Spawn();
        Sensor sensor = enemy.Object.Add(new Sensor { TargetMask = Core.Layers.HeroHitBox, TargetType = ECharacterType.Player });
        Vector2 place = new(5, 1);

        Assert.Same(duel.Hero, sensor.SearchManually(enemy, place));
        Assert.Null(sensor.SearchManually(enemy, place, exclude: [duel.Hero]));
        duel.Arena.AddGround(3, 2, 0.4f, 4);
        Assert.Null(sensor.SearchManually(enemy, place));
    }

    [Fact]
    public void Enemy_that_turns_back_leaps_away_from_its_target()
    {
        Character enemy = Spawn();
        duel.RunUntil(() => enemy.FindClosestTarget() != null);
        float start = enemy.Position.X;

        AttackWhenCollideTurnBack.TurnBack(enemy);
        duel.Host.Run(0.5);
        Assert.True(enemy.Position.X > start + 1);
    }

    [Fact]
    public void Actor_with_an_empty_damage_handler_reacts_to_hits_but_keeps_its_health()
    {
        Character enemy = Spawn();
        enemy.Object.Add(new EmptyDamageHandler());
        int hits = 0;
        enemy.OnGetHit += (_, _) => hits++;

        Assert.True(enemy.GetHit(new DamageSource(duel.Hero, enemy, 30, duel.Hero), duel.Hero));
        Assert.Equal((1, 100), (hits, enemy.GetHealthPoint()));
    }

    [Fact]
    public void Untargetable_actor_is_not_found_and_has_no_hit_box()
    {
        Character enemy = Spawn();
        duel.RunUntil(() => duel.Hero.FindClosestTarget() == enemy);

        enemy.Object.Add(new CannotTargetThisActor());
        duel.Host.Run(1);
        Assert.Equal((null, false), (duel.Hero.FindClosestTarget(), enemy.Object.FindBelow<HitBox>(withInactive: true)!.Object.IsActive));
    }

    [Fact]
    public void Dying_enemy_can_move_to_another_drawing_layer()
    {
        Character enemy = Spawn(new ActorDeadState { ListStateEnterCallback = [new ChangeSortingLayerSkeletonActionState { SortingLayer = DrawLayers.Near, OrderInLayer = 2 }] });
        Figure figure = enemy.AnimationHandler!.Anim!;
        duel.Kill(enemy);
        duel.Host.Run(0.1);

        Assert.Equal((DrawLayers.Near, 2), (figure.DrawLayer, figure.Order));
    }

    [Fact]
    public void Death_of_a_character_can_be_ended_by_a_caller_below_it()
    {
        Character enemy = Spawn();
        CharacterOnDeadEventCaller caller = new();
        enemy.Object.Add(new SceneObject { Components = [caller] });

        caller.OnAction();
        Assert.False(enemy.Object.IsActive);
    }

    [Fact]
    public void Simple_animation_handler_plays_clips_of_the_figure_below_it()
    {
        Figure figure = Figures.Create("Mossback");
        SimpleAnimationHandler handler = new();
        Scenes.Current.Add(new SceneObject { Components = [handler], Children = [new SceneObject { Components = [figure] }] });

        handler.SetAnimation("idle", isLoop: true);
        Assert.Equal("idle", figure.Current(0)!.Name);
        handler.ClearTracks();
        Assert.Null(figure.Current(0));
    }

    [Fact]
    public void Cleared_bonuses_change_nothing()
    {
        StatBonusHandler bonus = new() { BonusAttack = 3, BonusSpeed = 0.5f, DamageMultiply = 2 };
        bonus.Clear();
        Assert.Equal((0, 0, 1), (bonus.BonusAttack, bonus.BonusSpeed, bonus.DamageMultiply));
    }

    private Character Spawn(params BaseState[] states) =>
        duel.Spawn(new EnemyTemplate(new EnemyBody("Mossback", 1.1f, 1.1f), new BehaviourTree(new SequenceNode(new CheckDeadDecision()))) { States = states }, 4);
}
