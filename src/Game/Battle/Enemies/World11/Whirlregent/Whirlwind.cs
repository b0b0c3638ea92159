using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A kind of whirlwind with its tuning rows. It gathers dust, then stands on the ground and hurts at intervals.</summary>
public sealed class Whirlwind : ITuningRows
{
    public const string Address = "ThroneShot/Whirlwind";

    /// <summary>At size 1. It is high enough to reach a hero on a boss room's ledge.</summary>
    internal static readonly Vector2 Extent = new(1.3f, 4.2f);

    private const float DeepestDrop = 10_000;
    private const int EndlessHits = 9_000_000;

    public ValueConfigSearch Size { get; } = new("[{0}]Whirlwind_Size");

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch DmgMul { get; } = new("[{0}]Whirlwind_Dmg");

    /// <summary>Seconds between two hits.</summary>
    public ValueConfigSearch DmgInterval { get; } = new("[{0}]Whirlwind_Interval");

    /// <summary>Seconds of its whole life, <see cref="TimeWaitBegin"/> included.</summary>
    public ValueConfigSearch Duration { get; } = new("[{0}]Whirlwind_Duration");

    /// <summary>Seconds for which it only gathers dust.</summary>
    public ValueConfigSearch TimeWaitBegin { get; } = new("[{0}]Whirlwind_Wait");

    public static SceneObject Create() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components =
        [
            new BulletSimpleDamageObject(),
            RoomObject.Zone(Extent.X, Extent.Y),
            new InvokeHitByTrigger { VFX_IMPACT = "", PassesWalls = true },
            new AutoDestroyObject(),
            new WhirlwindGraphic { DrawLayer = DrawLayers.Shots, Order = -3 },
        ],
    };

    /// <summary>Raises one on the ground below a point, or at the origin if there is none.</summary>
    public void RaiseBelow(Vector2 point, ActorBase caster, int groundMask)
    {
        Vector2 foot = Physics.Ray(point, -Vector2.UnitY * DeepestDrop, groundMask)?.Point ?? Vector2.Zero;
        BulletSimpleDamageObject wind = SkillBullet.Place<BulletSimpleDamageObject>(Address, foot);
        wind.SetCaster(caster);
        wind.SetSize(Size.For(caster));
        wind.DmgStat = SkillBullet.DamageOf(caster, DmgMul.For(caster));
        wind.SetMaxHit(EndlessHits);
        wind.SetMaxHitToTarget(EndlessHits);
        wind.Get<InvokeHitByTrigger>().SetIntervalTime(DmgInterval.For(caster));
        wind.Get<InvokeHitByTrigger>().SetTimeWaitForBegin(TimeWaitBegin.For(caster));
        wind.Get<AutoDestroyObject>().SetDuration(Duration.For(caster));
        wind.Play();
        LandingMark.Show(foot, Extent.X * Size.For(caster), TimeWaitBegin.For(caster), TimeKind.Clock);
        caster.PlaySound("Throne/Whirlwind");
    }
}
