using Game.Core;

namespace Game.Battle;

/// <summary>The families of enemies: each pairs a mind with the states that it asks for. A single enemy varies one with <c>with</c>.</summary>
public static class EnemyFamilies
{
    /// <summary>Farther than any boss room is wide.</summary>
    private const float BossSightRange = 100;

    /// <summary>Hurts only with its body.</summary>
    public static EnemyTemplate Walker(EnemyBody body) => new(body, EnemyMinds.Walker()) { States = [new ActorRunAroundState()] };

    /// <summary>A walker that falls apart into other enemies when it dies.</summary>
    public static EnemyTemplate Splitter(EnemyBody body, string childId) =>
        Walker(body) with { Behaviours = [new SpawnAllyOnDead { SpawnId = childId, Total = new("[{0}]SplitCount") }] };

    /// <summary>Small and quick; it only rolls on.</summary>
    public static EnemyTemplate Roller(EnemyBody body) => new(body, EnemyMinds.Roller()) { Coins = new(1, 1) };

    /// <summary>Runs up to its target, and sets something off when it dies.</summary>
    public static EnemyTemplate Runner(EnemyBody body, IStateEnterCallback death) => new(body, EnemyMinds.Runner())
    {
        States = [new ActorRunAroundState(), new ActorRunToTargetState(), new ActorDeadState { ListStateEnterCallback = [death] }],
    };

    /// <summary>Paces on the ground, and stands still for its attack.</summary>
    public static EnemyTemplate Shooter(EnemyBody body, AttackWarning warning, params BaseTask[] attack) => new(body, EnemyMinds.Shooter())
    {
        States = [new ActorRunAroundState(), new ActorCastSkillState()],
        Skills = [new MultiTaskSkill(0) { CooldownSkillValue = new("[{0}]Pause"), Steps = attack }],
        Warning = warning,
    };

    /// <summary>A shooter whose attack is a run at a target on its own storey.</summary>
    public static EnemyTemplate Charger(EnemyBody body, AttackWarning warning, params BaseTask[] attack) =>
        Shooter(body, warning, attack) with { Mind = EnemyMinds.Charger() };

    /// <summary>A shooter in the air. Its body does not hurt.</summary>
    public static EnemyTemplate Flyer(EnemyBody body, AttackWarning warning, params BaseTask[] attack) => Shooter(body, warning, attack) with
    {
        Mind = EnemyMinds.Flyer(),
        Actor = new EnemyFlyNormal { SoundData = EnemySounds.Ordinary },
        Mover = new AirMoveHandler(),
        States = [new ActorRandomFlyInAreaItselfState { AreaItself = new("[{0}]FlyArea"), MinDistance = new("[{0}]FlyMinDistance") }, new ActorCastSkillState()],
        Contact = null,
    };

    /// <summary>A strong shooter that takes many seconds to kill and drops more coins.</summary>
    public static EnemyTemplate Strong(EnemyBody body, AttackWarning warning, params BaseTask[] attack) =>
        Shooter(body, warning, attack) with { Actor = new EnemyNormal { SoundData = EnemySounds.Strong }, Coins = new(6, 8) };

    /// <summary>Makes its entrance, then casts its skills in the order given. The battle controller drops its chest and health orb.</summary>
    public static EnemyTemplate Boss(EnemyBody body, params BaseSkill[] skills) => new(body, EnemyMinds.SkillsInOrder([.. skills.Select(skill => skill.Id)]))
    {
        Actor = new EnemyBoss { SoundData = EnemySounds.Boss },
        Mover = new BossMoveHandler(),
        Animation = new BossAnimationHandler(),
        States = [new ActorAppearState { NextState = typeof(ActorIdleState) }, new ActorIdleState(), new ActorCastSkillState()],
        Skills = skills,
        SightRange = BossSightRange,
        Coins = new(14, 18),
    };
}
