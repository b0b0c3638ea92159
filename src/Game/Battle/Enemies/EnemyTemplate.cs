using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The description of one enemy, from which its object tree is built. <see cref="EnemyFamilies"/> fills in the usual ones.</summary>
public sealed record EnemyTemplate(EnemyBody Body, Component Mind)
{
    public const float UsualSightRange = 10;

    private const float Gravity = 4.5f;

    public EnemyBase Actor { get; init; } = new EnemyNormal { SoundData = EnemySounds.Ordinary };

    public MoveHandler Mover { get; init; } = new GroundMoveHandler();

    public EnemyAnimationHandler Animation { get; init; } = new() { AppearAnim = "appear" };

    /// <summary>The first one is the starting state.</summary>
    public IReadOnlyList<BaseState> States { get; init; } = [];

    public IReadOnlyList<BaseSkill> Skills { get; init; } = [];

    public WeaponBase? Weapon { get; init; }

    public AttackWarning? Warning { get; init; }

    /// <summary>Null for an enemy whose body does not hurt.</summary>
    public AttackWhenCollide? Contact { get; init; } = new() { OffScale = new Vector2(-0.2f, -0.15f) };

    public RangeValue Coins { get; init; } = new(2, 3);

    /// <summary>Rules besides contact damage and coins.</summary>
    public IReadOnlyList<CharacterBehaviour> Behaviours { get; init; } = [];

    /// <summary>Further objects below the enemy, such as the shot points of its skills.</summary>
    public IReadOnlyList<SceneObject> Children { get; init; } = [];

    public float SightRange { get; init; } = UsualSightRange;

    public SceneObject Build()
    {
        Actor.MidTransform = Point("Mid", 0, Body.Height / 2);
        Actor.FrontTransform = Point("Front", MathF.Max(Body.Width / 2 - 0.3f, 0.1f), Body.FrontHeight);
        Actor.HealthBarPlace = Point("HealthBarPlace", 0, Body.Top + 0.35f);

        SceneObject enemy = new(Body.Figure)
        {
            Layer = LayerId.Character,
            Components =
            [
                Actor,
                new Body { GravityFactor = Gravity },
                Box(isTrigger: false),
                new Tagger(ETag.Enemy),
                new StatusEngine(),
                new Fsm(States) { StartingState = States.Count > 0 ? States[0].GetType() : null },
                Mind,
                new ActorBehaviourHandler([.. AllBehaviours()]),
                Mover,
                new AttackHandler(),
                new DetectTargetHandler { DetectRange = SightRange },
                Animation,
                new ObjectSoundHandler { PlayOnAwake = false },
                new GroundShadow { Width = Body.Width },
            ],
            Children =
            [
                Model(),
                Actor.MidTransform,
                Actor.FrontTransform,
                Actor.HealthBarPlace,
                Weapons(),
                new SceneObject("Hitbox") { Layer = LayerId.EnemyHitBox, Components = [Box(isTrigger: true), new HitBox()] },
                .. Children,
            ],
        };

        if (Skills.Count > 0)
            enemy.Add(new SkillEngine([.. Skills]));
        return enemy;
    }

    private static SceneObject Point(string name, float x, float y) => new(name) { LocalPosition = new Vector2(x, y) };

    private BoxCollider Box(bool isTrigger) => new(Body.Width, Body.Height) { Offset = new Vector2(0, Body.Height / 2), IsTrigger = isTrigger };

    private IEnumerable<CharacterBehaviour> AllBehaviours() =>
        [new StopWhileStunned(), .. Contact == null ? [] : new[] { Contact }, new SpawnCoinOnDead { TotalSpawn = Coins }, .. Behaviours];

    private SceneObject Model()
    {
        Figure figure = Figures.Create(Body.Figure);
        figure.DrawLayer = DrawLayers.Enemies;
        return new SceneObject("Model") { LocalScale = new Vector2(Body.FigureScale), Components = Warning == null ? [figure] : [figure, Warning] };
    }

    private SceneObject Weapons()
    {
        WeaponHandler weapons = new();
        if (Weapon != null)
            weapons.LoadWeapon(Weapon, null);
        return new SceneObject("Weapons") { LocalPosition = Body.Muzzle, Components = [weapons] };
    }
}
