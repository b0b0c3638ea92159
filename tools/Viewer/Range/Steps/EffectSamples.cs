/*
 * Builds casters whose steps start and stop visuals and sounds, through a table that maps a name
 * to a factory. Each factory makes its objects first, then hands the same instances to the steps
 * and to the template's Children, because a step acts on the object it was given and that object
 * has to belong to the caster. Walker receives the steps in the order in which they are to run,
 * and the waits between them leave each effect some time before the next.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.UI;
using Game.Visuals;
using static Viewer.StepCasters;

namespace Viewer;

/// <summary>Steps that play particles, feedbacks, sounds and the transitions of widgets.</summary>
internal static class EffectSamples
{
    /// <summary>
    /// The values are factories, so nothing is built until one is called, and each call gives a
    /// template with objects of its own.
    /// </summary>
    public static readonly Dictionary<string, Func<EnemyTemplate>> All = new()
    {
        ["Particles"] = Sparks,
        ["Feedbacks"] = Feedbacks,
        ["Sounds"] = Noise,
        ["Objects"] = Objects,
        ["Widgets"] = Widgets,
    };

    /// <summary>Something to look at, above the caster's head.</summary>
    public static SceneObject Nut(float x = 0)
    {
        SceneObject nut = EnemyShots.Picture("enemy-shots/nut");
        (nut.LocalPosition, nut.LocalScale) = (new Vector2(x, 3), new Vector2(2));
        return nut;
    }

    private static EnemyTemplate Sparks()
    {
        // The burst sits on the child object itself and the fountain on an object below it, so
        // both move with the caster. One is played as a component, the other through its scene
        // object.
        Particles burst = Quiet(new ParticleLayer("effects/p.glow") { Count = 24, Speed = 6, Life = 0.5f, Shade = Shade.Base });
        SceneObject fountain = new() { Components = [Quiet(new ParticleLayer("effects/p.glow") { Rate = 30, Speed = 3, Direction = 90, Fan = 40, Shade = Shade.Base })] };
        return Walker(
            new PlayEffectTask(burst),
            new WaitTask(0.5f),
            new PlayParticleTask(fountain) { TimeBloomStage1 = 0.9f },
            new StopParticleTask(fountain)) with
        {
            Children = [new SceneObject { LocalPosition = new Vector2(0, 2), Components = [burst], Children = [fountain] }],
        };

        static Particles Quiet(params ParticleLayer[] layers) =>
            new(layers) { IsQuietAtFirst = true, Shades = ElementShades.Fire, DrawLayer = DrawLayers.Effects };
    }

    private static EnemyTemplate Feedbacks()
    {
        // The nut begins at scale 2, grows to 4, shrinks to 1 and returns to 2. The first two
        // feedbacks are passed as instances, the third is asked for by the name "Restore", so that
        // string must be the same in both places.
        SceneObject nut = Nut();
        Feedback grow = nut.Add(new Feedback { Steps = [new TweenStep(() => nut.ScaleTo(4, 0.3f))] });
        Feedback shrink = nut.Add(new Feedback { Steps = [new TweenStep(() => nut.ScaleTo(1, 0.3f))] });
        nut.Add(new Feedback { Name = "Restore", Steps = [new TweenStep(() => nut.ScaleTo(2, 0.3f))] });
        return Walker(
            new PlayFeedBackTask(grow),
            new WaitTask(0.5f),
            new PlayFxFeedbacksTask(shrink),
            new WaitTask(0.5f),
            new UITaskSetTriggerAnimator(nut, "Restore")) with
        {
            Children = [nut],
        };
    }

    private static EnemyTemplate Noise()
    {
        // The shot's sound is not a step: its method is handed to EventShoot, and the shooting
        // task calls it. The source and the action are both components of one child, so they live
        // as long as the caster.
        SoundSource source = new();
        PlaySoundAction shot = new("Enemy/Throw");
        return Walker(
            new RangeShotTask { Bullet = new(EnemyShots.Ball) { BulletVelocity = 6 }, EventShoot = shot.PlaySound },
            new ActorPlayAttackSFXTask(),
            new WaitTask(0.5f),
            new PlaySoundTask("Enemy/Shoot"),
            new WaitTask(0.5f),
            new SFXPlayer(source, "Enemy/Charge")) with
        {
            Children = [new SceneObject { Components = [source, shot] }],
        };
    }

    private static EnemyTemplate Objects()
    {
        // The nut starts inactive to give the first step something to switch on, and the last step
        // returns it to that state. The two moves are opposite vectors, (-2, 1) and (2, -1).
        SceneObject nut = Nut();
        nut.IsActive = false;
        return Walker(
            new SetActiveObjectTask(active: true, nut),
            new WaitTask(0.5f),
            new MoveTransformDirectionTask(nut, new Vector2(-2, 1)),
            new WaitTask(0.5f),
            new MoveTransformDirectionTask(nut, new Vector2(2, -1)),
            new WaitTask(0.3f),
            new SetActiveObjectTask(active: false, nut)) with
        {
            Children = [nut],
        };
    }

    private static EnemyTemplate Widgets()
    {
        // The transition is both a component of the gem and an entry in the runner's list, and
        // both must be the same instance. The gem hangs in a canvas, while the figure stands
        // beside the caster as a scene object.
        UITweenScale transition = new();
        UITweenRunner tween = new() { Transitions = [transition] };
        Image gem = new("icons/gem") { Size = new Vector2(140), At = new Vector2(0, 300), Components = [transition, tween] };
        Figure figure = Figures.Create("Mossback");
        figure.DrawLayer = DrawLayers.Enemies;
        return Walker(
            new UITaskPlayTweenUI(tween),
            new SetAUIAnimationTask(figure, "move") { IsLoop = true },
            new WaitTask(),
            new UITaskHideTweenUI(tween),
            new SetAUIAnimationTask(figure, "idle") { IsLoop = true }) with
        {
            Children = [new Canvas { Children = [gem] }, new SceneObject { LocalPosition = new Vector2(2.5f, 0), Components = [figure] }],
        };
    }
}
