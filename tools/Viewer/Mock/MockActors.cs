/*
 * Plays the parts of a staged fight: a hero running to and fro, walkers, a shooter, flyers and a
 * boss. MockActor holds what they share, and the kinds add movement in OnUpdate or attacks in a
 * loop that OnCreated starts with Run. Clips are layered on tracks: 0 loops the stance, 1 plays
 * attacks and 2 hits, and the upper two are emptied again after each clip. The enemies aim at the
 * MockHero found in the current scene, while the hero picks his own target.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>Somebody who plays a part in the picture.</summary>
internal abstract class MockActor : Component
{
    private static readonly Color BarInk = Color.Hex("1B1433");

    /// <summary>Shown above his head while it is not full.</summary>
    public float Life { get; init; } = 1;

    /// <summary>A number for each hit would hide whom they hit.</summary>
    public double NextNumber { get; set; }

    public Figure Figure => field ??= Get<Figure>();

    /// <summary>Where shots aim at.</summary>
    public Vector2 Middle => Position + new Vector2(0, Figure.Skeleton.Box.Centre.Y / 100);

    /// <summary>
    /// Searched anew at each call, and null while the scene has no MockHero; the attack loops use
    /// it with "!" and so need one there.
    /// </summary>
    protected static MockHero? Hero => Scenes.Current.FindBelow<MockHero>();

    /// <summary>
    /// A subclass that overrides this without calling the base, such as MockFlyer or MockBoss, gets
    /// no bar even with a Life below 1.
    /// </summary>
    protected override void OnCreated()
    {
        if (Life < 1)
            Object.Add(new SceneObject("Life") { Components = [new MockBar { Share = Life, Top = Figure.Skeleton.Box.Max.Y / 100 + 0.22f }] });
    }

    /// <summary>
    /// A hit only flashes and plays its clip; Life is fixed at creation, so nobody dies of it.
    /// </summary>
    public virtual void Hit(float damage)
    {
        Figure.Flash();
        Figure.Play(2, "get_hit");
        Figure.QueueNothing(2);
    }

    /// <summary>Plays an attack and calls at the moment of the blow.</summary>
    protected async Task Attack(string clip, Action blow)
    {
        ClipEntry attack = Figure.Play(1, clip);
        // The blow lands when the clip raises "attack_tracking", not when it starts; a clip
        // without that event would end with no blow at all.
        attack.EventRaised += (_, name) =>
        {
            if (name == "attack_tracking")
                blow();
        };
        Figure.QueueNothing(1);
        await Until(() => attack.IsDone);
    }
}

/// <summary>Runs to and fro and fires at whom he faces.</summary>
internal sealed class MockHero : MockActor
{
    private const float Speed = 1.6f;
    private float wait = 0.09f;

    public override void Hit(float damage)
    {
        Figure.Flash();
        Figure.Play(2, "get_hit/1");
        Figure.QueueNothing(2);
    }

    /// <summary>
    /// Leaves the base out, as he gets MockLife in place of MockBar.
    /// </summary>
    protected override void OnCreated()
    {
        Figure.Play(0, "run/fight", loops: true);
        Object.Add(new StepDust());
        Object.Add(new SceneObject("Life") { Components = [new MockLife()] });
        Run(Heal());
    }

    protected override void OnUpdate(float delta)
    {
        // Turns only past either end; between -5.3 and -2.9 he keeps his direction.
        if (Position.X > -2.9f)
            Object.FacesLeft = true;
        else if (Position.X < -5.3f)
            Object.FacesLeft = false;

        Position += Forward * Speed * delta;
        // Never falls below minus one frame, so time without a target saves up no burst of shots.
        // The remainder still counts: from 0.004 a frame of 0.016 leads to -0.012, he fires, and
        // 0.088 is left to wait.
        wait = MathF.Max(wait - delta, -delta);

        if (Target() is not { } target)
        {
            Figure.AimAngle = null;
            return;
        }

        Figure.AimAt(target.Middle);

        if (wait > 0)
            return;

        wait += 0.1f;
        BonePlace muzzle = Figure.PlaceOf("muzzle");
        Figure.Play(1, "attack/normal");
        Figure.QueueNothing(1);
        Vector2 way = Vector2.Normalize(target.Middle - muzzle.Position);
        GameObjectSpawner.Get<EffectAbstract>("VFX_Muzzle_RifleGun").ActiveTowards(muzzle.Position, way).SetParent(Object);
        MockShot.Fire(MockShot.OURS, muzzle.Position, way * 15.5f, target);
    }

    private MockActor? Target()
    {
        // Rather along the ground than up.
        float Effort(MockActor actor) => ((actor.Position - Position) * new Vector2(1, 3)).Length();
        // Only those more than 1 ahead of him count, and height weighs three times: 2 ahead and 2
        // up costs about 6.3, 5 ahead on the ground only 5. With nobody ahead MinBy gives null.
        return Scenes.Current.FindAllBelow<MockActor>()
            .Where(actor => actor != this && (actor.Position.X - Position.X) * Forward.X > 1)
            .MinBy(Effort);
    }

    private async Task Heal()
    {
        await Wait(0.62f);

        while (true)
        {
            GameObjectSpawner.Get<EffectAbstract>("Number_Healing").Active(Position + new Vector2(-1.2f, 1.5f), 25);
            await Wait(2.5f);
        }
    }
}

internal sealed class MockWalker : MockActor
{
    private float home;

    public float Reach { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        home = Position.X;
        Figure.Play(0, "move", loops: true);
    }

    protected override void OnUpdate(float delta)
    {
        // Turns only while he still walks away from home; without the second check he would turn
        // again in each frame until he is back within Reach.
        if (MathF.Abs(Position.X - home) > Reach && (Position.X - home) * Forward.X > 0)
            Object.FacesLeft = !Object.FacesLeft;

        Position += Forward * 0.5f * delta;
    }
}

internal sealed class MockShooter : MockActor
{
    /// <summary>How far the hero runs while a shot is on its way.</summary>
    private const float Lead = 2.2f;

    protected override void OnCreated()
    {
        base.OnCreated();
        Figure.Play(0, "idle", loops: true);
        Run(Fight());
    }

    protected override void OnUpdate(float delta)
    {
        if (Hero is { } hero)
            Figure.AimAt(hero.Middle);
    }

    private async Task Fight()
    {
        await Wait(0.1f);
        await Volley();

        while (true)
        {
            // Starts out completed, so the await below returns at once if the clip brings no blow.
            // Otherwise the loop waits for both the clip and the volley.
            Task volley = Task.CompletedTask;
            await Attack("attack/combo_1", () => volley = Volley());
            await volley;
            await Wait(0.6f);
        }
    }

    /// <summary>
    /// Muzzle and goal are read afresh for each of the three shots, so the aim follows a hero who
    /// turns in between. The last argument falls from 1.2 over 1.05 to 0.9.
    /// </summary>
    private async Task Volley()
    {
        for (int i = 0; i < 3; i++)
        {
            Vector2 muzzle = Figure.PlaceOf("muzzle");
            Vector2 goal = Hero!.Middle + Hero.Forward * Lead;
            GameObjectSpawner.Get<EffectAbstract>("VFX_Enemy2_Impact").Active(muzzle);
            MockShot.Fire(MockShot.THEIRS, muzzle, Vector2.Normalize(goal - muzzle) * 4, Hero, 1.2f - i * 0.15f);
            await Wait(0.22f);
        }
    }
}

internal sealed class MockFlyer : MockActor
{
    private Vector2 home;
    private float time;

    /// <summary>
    /// Shifts the sway and delays the first attack: with 1.3 it comes after 1.6 seconds, so two
    /// flyers do not move and fire as one.
    /// </summary>
    public float Phase { get; init; }

    protected override void OnCreated()
    {
        home = Position;
        time = Phase;
        Figure.Play(0, "idle", loops: true);
        Run(Fight());
    }

    protected override void OnUpdate(float delta)
    {
        time += delta;
        // Set from home rather than added up, so he strays at most 0.35 sideways and 0.2 in
        // height.
        Position = home + new Vector2(MathF.Sin(time * 1.1f) * 0.35f, MathF.Sin(time * 1.7f) * 0.2f);
    }

    private async Task Fight()
    {
        await Wait(0.3f + Phase);

        while (true)
        {
            await Attack("attack/combo_1", () => MockShot.Fire(MockShot.THEIRS, Figure.PlaceOf("muzzle"), Vector2.Normalize(Hero!.Middle - Position) * 3.5f, Hero));
            await Wait(2.5f);
        }
    }
}

/// <summary>Winds up and strikes the ground, then throws what he holds.</summary>
internal sealed class MockBoss : MockActor
{
    protected override void OnCreated()
    {
        Figure.Play(0, "idle", loops: true);
        Run(Fight());
    }

    private async Task Fight()
    {
        while (true)
        {
            await Wait(0.1f);
            // Added beside the boss, not below him; MockHeld moves it to his fist. Each round
            // needs a new one, as the blow destroys it when the shot takes its place.
            SceneObject ball = Object.Parent!.Add(new SceneObject("Ball")
            {
                Components = [new SpriteGraphic("effects/shot.enemy.big") { DrawLayer = DrawLayers.Effects + 1 }, new MockHeld(Figure)],
            });
            await Attack("attack/combo_2", () =>
            {
                ball.Destroy();
                MockShot.Fire(MockShot.HUGE, Figure.PlaceOf("fist.back"), Vector2.Normalize(Hero!.Middle - Figure.PlaceOf("fist.back")) * 6, Hero);
            });
            await Wait(0.6f);
            await Attack("attack/combo_1", Slam);
            await Wait(0.8f);
        }
    }

    private void Slam()
    {
        Camera.Main.Shake(0.18f, 0.4f);

        foreach (string fist in new[] { "fist.front", "fist.back" })
            GameObjectSpawner.Get<EffectAbstract>("VFX_ImpactGround").Active(new Vector2(Figure.PlaceOf(fist).Position.X, 0.1f), 1.5f);
    }
}

/// <summary>Grows in the boss's raised fist.</summary>
internal sealed class MockHeld(Figure boss) : Component
{
    private float size = 0.1f;

    protected override void OnLateUpdate(float delta)
    {
        // Full size is reached after about 0.64 seconds: (1 - 0.1) / 1.4.
        size = MathF.Min(size + delta * 1.4f, 1);
        Object.LocalScale = new Vector2(size);
        Object.FacesLeft = true;
        Position = boss.PlaceOf("fist.back").Position + new Vector2(-0.55f, 0.5f);
    }
}
