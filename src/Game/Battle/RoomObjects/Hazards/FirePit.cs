using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>One cell of glowing coals. The flames damage the hero at a fixed interval and go out when the room is clear.</summary>
public sealed class FirePit(FirePit.Flames flames, Figure figure, ValueConfigSearch dmg) : InvulnerableCharacter
{
    private readonly ValueConfigSearch timeInterval = new("[FirePit]TimeInterval");

    public override bool CanFocusOn => false;

    public static SceneObject Create(int world)
    {
        Figure figure = Figures.Create("FirePit");
        Flames flames = new();
        SceneObject zone = new("Flames")
        {
            Layer = LayerId.EnemyProjectile,
            Components = [flames, RoomObject.Zone(0.8f, 0.6f), new InvokeHitByTrigger { VFX_IMPACT = "VFX_FirePit_Burn", PassesWalls = true }],
        };

        figure.DrawLayer = DrawLayers.Hero + 1;
        return new SceneObject
        {
            Components = [new FirePit(flames, figure, RoomObject.ValueIn(world, "[FirePit]Dmg")), new FirePitObject(), new Tagger(), new AttackHandler()],
            Children = [RoomObject.Holding(figure), zone],
        };
    }

    protected override void OnEnabled()
    {
        SetUp(new StatGroup().SetBaseValue(StatKey.Dmg, dmg.FloatValue));
        flames.Light(this, dmg.FloatValue, timeInterval.FloatValue);

        // Neighbouring cells flicker at different speeds.
        figure.Play(0, "idle", loops: true).Speed = 0.8f + 0.4f * Scatter.At((int)Position.X, 0);
        Listen(EventKey.GameClear, _ =>
        {
            flames.Object.SetActive(false);
            figure.Play(0, "out");
        });
    }

    /// <summary>Deals the damage for the hit trigger beside it.</summary>
    public sealed class Flames : CharacterDamageObject
    {
        internal void Light(ActorBase pit, float damage, float interval)
        {
            SetCaster(pit);
            DmgStat = new Stat(damage);
            Hit.SetIsFullTimeHit(true);
            Hit.SetIntervalTime(interval);
        }

        protected override void OnCreated() => Hit.OnTrigger += (_, target) =>
        {
            if (target is PlayerController)
                Deal(target, EDamageSource.Effect);
        };
    }
}
