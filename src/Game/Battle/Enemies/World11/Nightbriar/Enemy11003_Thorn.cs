using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Nightbriar: a thorn that shoots out of a root towards a target, stands for a moment and draws back. It goes when its caster leaves play.</summary>
public sealed class Enemy11003_Thorn(SceneObject main, Figure thornAnim, ThornAttackCollider attackTrigger) : Component
{
    public const string Address = "BossObject/Thorn";

    /// <summary>The length in units at scale 1.</summary>
    private const float DefaultSize = 7.5f;

    private const float Width = 0.3f;

    /// <summary>The thorn ends this much beyond its target's middle, so that a step back is no escape.</summary>
    private const float Reach = 1.2f;

    /// <summary>The share of the length over time. It stays flat while the root glows.</summary>
    private static readonly Curve ScaleCurve = Curve.Straight(
        (0, 0), (NightbriarFigures.ThornWarning, 0), (NightbriarFigures.ThornWarning + 0.12f, Reach), (NightbriarFigures.ThornWarning + 0.36f, Reach));

    private readonly ValueConfigSearch minSize = new("[Enemy11003]Thorn_MinSize");
    private readonly ValueConfigSearch maxSize = new("[Enemy11003]Thorn_MaxSize");

    public static SceneObject Create()
    {
        Figure figure = Figures.Create("BriarThorn");
        figure.DrawLayer = DrawLayers.Shots;
        ThornAttackCollider trigger = new();

        // Turned, so that the thorn's length scale does not widen the line.
        SceneObject hitBox = new("HitBox")
        {
            Layer = LayerId.EnemyProjectile,
            LocalRotation = 90,
            Components = [trigger, new LineCollider { To = new Vector2(DefaultSize, 0), Width = Width, IsTrigger = true }],
        };
        SceneObject main = new("Main") { Components = [figure], Children = [hitBox] };

        return new SceneObject { Components = [new Enemy11003_Thorn(main, figure, trigger)], Children = [main] };
    }

    /// <summary>Makes a root glow, and raises a thorn from it.</summary>
    /// <param name="aim">The point that the thorn grows towards.</param>
    /// <param name="target">Its distance sets the thorn's length.</param>
    public static void Raise(Enemy11003_TangledRoot root, ActorBase caster, Vector2 aim, ITarget target, float pushForce, float attackSpacing)
    {
        Vector2 position = root.GetPosition();
        root.Glow();
        GameObjectSpawner.Get<Enemy11003_Thorn>(Address).Trigger(caster, position, (aim - position).Unit(), target, pushForce, attackSpacing);
    }

    /// <summary>Returns at once; the thorn grows and disappears by itself.</summary>
    /// <param name="attackSpacing">Seconds between two hits on a target that stays inside.</param>
    public void Trigger(ActorBase caster, Vector2 position, Vector2 direction, ITarget target, float pushForce, float attackSpacing)
    {
        float length = Math.Clamp(Vector2.Distance(position, target.GetMidPos()) / DefaultSize, minSize.FloatValue, maxSize.FloatValue);
        Object.Teleport(position);
        Rotation = GameUtility.GetAngle(direction) - 90;
        Object.LocalScale = new Vector2(1, length);
        main.SetActive(false);
        Object.SetActive(true);

        AimLine lane = GameObjectSpawner.Get<AimLine>(AimLine.Address);
        lane.SetUp(Object, direction, length * DefaultSize * Reach);
        caster.PlaySound("Nightbriar/Glow");
        caster.SkillWork.Run(Live(caster, this.Ref(), lane.Ref(), () => attackTrigger.SetUp(caster, pushForce, attackSpacing)));
    }

    /// <summary>A flat thorn is hidden and harmless, so that a hero on its root has the time to leave.</summary>
    private async Task Live(ActorBase caster, Ref<Enemy11003_Thorn> self, Ref<AimLine> lane, Action arm)
    {
        try
        {
            for (float time = 0; time < ScaleCurve.Length && self.Value != null; time += GameTime.Delta)
            {
                Grow(ScaleCurve.At(time));
                await caster.SkillWork.NextStep();
            }

            lane.Value?.Hide();
            if (self.Value != null)
                await Disappear(caster, self);
        }
        finally
        {
            lane.Value?.Hide();
            self.Value?.Object.SetActive(false);
        }

        void Grow(float share)
        {
            if (share <= 0)
                return;

            main.LocalScale = new Vector2(1, share);
            if (main.IsActive)
                return;

            Appear(caster);
            arm();
        }
    }

    private void Appear(ActorBase caster)
    {
        main.SetActive(true);
        thornAnim.Play(0, "combo_1/appear");
        thornAnim.Queue(0, "combo_1/idle", loops: true);
        caster.PlaySound("Nightbriar/Thorn");
        GameObjectSpawner.Get<EffectAbstract>(Nightbriar.PetalsEffect).Active(Position);
        Camera.Main.Shake(0.08f, 0.15f);
    }

    private async Task Disappear(ActorBase caster, Ref<Enemy11003_Thorn> self)
    {
        attackTrigger.Object.SetActive(false);
        ClipEntry leaving = thornAnim.Play(0, "combo_1/disappear");
        await caster.SkillWork.Until(() => leaving.IsDone || self.Value == null);
    }
}
