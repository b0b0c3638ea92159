/*
 * Supplies the moving and drawn props of a mock battle. A shot is assembled by Create, taken from
 * the projectile pool and aimed by Fire, then moves itself in OnUpdate until it hits, touches the
 * ground or runs out of time, and is switched off rather than destroyed. The other types run on
 * their own: one bobs an object, one repeats effects at fixed places, and two draw health bars
 * from values that do not change after creation.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Viewer;

/// <summary>Flies until it has reached whom it was meant for.</summary>
internal sealed class MockShot : Component
{
    public const string OURS = "MockShot";
    public const string THEIRS = "MockEnemyShot";
    public const string HUGE = "MockHugeShot";

    /// <summary>
    /// Fire sets speed, target and life anew for each flight, so a reused object keeps nothing of
    /// its last one. Speed is in world units a second, life in seconds left.
    /// </summary>
    private Vector2 speed;
    private MockActor? target;
    private float life;

    public static SceneObject Create(string sprite, int layer, Color trail = default, float width = 0.6f, float seconds = 0.4f)
    {
        SceneObject shot = new() { Components = [new SpriteGraphic(sprite) { DrawLayer = layer }, new MockShot()] };

        // A colour with alpha 0 means no trail. Otherwise the trail lies one layer below the shot,
        // so that the sprite covers its start.
        if (trail.A > 0)
            shot.Add(new Trail { Sprite = Sprites.Get("effects/p.spark"), DrawLayer = layer - 1, Tint = trail.WithAlpha(0.7f), Width = width, Seconds = seconds, IsGlow = false });

        return shot;
    }

    /// <summary>
    /// The address must lead to an object that carries a MockShot, as Create builds it. The speed
    /// must not be zero, because normalizing a zero vector gives NaN and the position would be
    /// lost.
    /// </summary>
    public static void Fire(string address, Vector2 from, Vector2 speed, MockActor target, float size = 1)
    {
        SceneObject shot = GameObjectSpawner.Get(address, EPool.Projectile);
        MockShot flight = shot.Get<MockShot>();
        (flight.speed, flight.target, flight.life) = (speed, target, 4);
        // Starts 0.35 units ahead along the flight, whatever the speed.
        shot.Position = from + Vector2.Normalize(speed) * 0.35f;
        shot.Forward = speed;
        shot.LocalScale = new Vector2(size);
        // Comes last, so that the object wakes with its new place, target and lifetime.
        shot.SetActive(true);
    }

    protected override void OnUpdate(float delta)
    {
        Position += speed * delta;
        life -= delta;

        // The reach grows with the figure: a skeleton box 200 wide gives 0.68 + 200 / 500 = 1.08
        // units around the target's middle. A hit is checked before the end, so it wins if both
        // fall into one step. Without a target the shot just flies until its time or the ground
        // ends it.
        if (target != null && Vector2.Distance(Position, target.Middle) < 0.68f + target.Figure.Skeleton.Box.Size.X / 500)
            Hit(target);
        else if (life < 0 || Position.Y < 0.1f)
            End();
    }

    private void End()
    {
        // Only a shot that came down to the ground leaves an impact; one whose time ran out
        // vanishes quietly.
        if (Position.Y < 0.1f)
            GameObjectSpawner.Get<EffectAbstract>("VFX_Enemy2_Impact").Active(Position);

        Object.SetActive(false);
    }

    /// <summary>
    /// The actor is told of a hit of 1 each time. The critical roll and the number shown are
    /// decoration and do not change that.
    /// </summary>
    private void Hit(MockActor actor)
    {
        bool isCritical = Dice.Chance(0.12f);
        actor.Hit(1);
        GameObjectSpawner.Get<EffectAbstract>("VFX_GetHit").Active(Position);

        // The time of the next number is kept on the actor, so all shots at it share one limit.
        // After a number at 10.0 a hit at 10.3 shows only its effect, and one at 10.6 or later
        // shows a number again.
        if (Clock.Now >= actor.NextNumber)
        {
            actor.NextNumber = Clock.Now + 0.6;
            // The number moves 0.2 to the side the shot came from: a shot flying right puts it to
            // the left.
            GameObjectSpawner.Get<EffectAbstract>(isCritical ? "Number_Critical" : "Number_Normal")
                .Active(Position + new Vector2(speed.X > 0 ? -0.2f : 0.2f, 0.45f), isCritical ? "342!" : $"{Dice.Range(118, 137)}", 0);
        }

        Object.SetActive(false);
    }
}

/// <summary>Floats where it lies.</summary>
internal sealed class MockBob : Component
{
    private float time;
    private Vector2 home;

    /// <summary>
    /// The starting X also serves as the starting time, so objects side by side bob out of step.
    /// Two that lie 0.785 apart move in opposite directions, as 0.785 * 4 is about half a turn.
    /// </summary>
    protected override void OnCreated() => (home, time) = (Object.LocalPosition, Object.LocalPosition.X);

    protected override void OnUpdate(float delta)
    {
        time += delta;
        // Computed from home each time instead of added up, so the object cannot drift. It also
        // overwrites any other change of the local position.
        Object.LocalPosition = home + new Vector2(0, MathF.Sin(time * 4) * 0.05f);
    }
}

/// <summary>What others do at the same time.</summary>
internal sealed class MockOthers : SceneObject
{
    /// <summary>
    /// The unequal pauses keep the two loops from falling into one rhythm: the first fires at about
    /// 0.62, 3.12 and 5.62 seconds, the second at 0.5, 2.5 and 4.5.
    /// </summary>
    protected override void OnCreated()
    {
        Run(Again(0.62f, 2.5f, new Vector2(-7.5f, 4.1f), place =>
        {
            GameObjectSpawner.Get<EffectAbstract>("VFX_CharacterDead").Active(place, 1.25f);
            GameObjectSpawner.Get<EffectAbstract>("Number_Normal").Active(place + new Vector2(0.9f, 0.6f), 96);
        }));
        Run(Again(0.5f, 2, new Vector2(6.8f, 2.7f), place => GameObjectSpawner.Get<EffectAbstract>("Number_Critical").Active(place, 342)));
    }

    /// <summary>
    /// Has no end of its own. The pause is counted after each call, so the first call comes after
    /// the start time alone.
    /// </summary>
    private async Task Again(float start, float pause, Vector2 place, Action<Vector2> happen)
    {
        await Wait(start);

        while (true)
        {
            happen(place);
            await Wait(pause);
        }
    }
}

/// <summary>The health of an enemy above its head.</summary>
internal sealed class MockBar : Graphic
{
    private readonly Sprite trough = Sprites.Get("ui-kit-4/foe.trough");
    private readonly Sprite fill = Sprites.Get("ui-kit-4/foe.fill");

    public MockBar() => DrawLayer = DrawLayers.Numbers;

    public required float Share { get; init; }

    public required float Top { get; init; }

    /// <summary>
    /// Has to cover what Draw paints, so a change of size or offset belongs in both; it is slightly
    /// taller than the painted bar, 0.15 against 0.146.
    /// </summary>
    public override Bounds Bounds => Bounds.Around(Position + new Vector2(0, Top), new Vector2(1, 0.15f));

    public override void Draw(Batch batch)
    {
        Vector2 middle = Object.DrawPosition + new Vector2(0, Top);
        Bounds bar = Bounds.Around(middle, new Vector2(1, 0.146f));
        batch.NineSlice(trough, Matrix3x2.Identity, bar, Color.White);
        // Shrinks the bar so that the trough stays visible as a rim around the fill.
        Bounds inner = bar.GrownBy(-0.031f);
        batch.Filled(fill, Matrix3x2.Identity, inner, Share, FillWay.Right, Color.White);
    }
}

/// <summary>The hero's health: five pieces above his head.</summary>
internal sealed class MockLife : Graphic
{
    private readonly Sprite trough = Sprites.Get("ui-kit-4/life.trough");
    private readonly Sprite on = Sprites.Get("ui-kit-4/life.segment");
    private readonly Sprite off = Sprites.Get("ui-kit-4/life.segment.off");

    public MockLife() => DrawLayer = DrawLayers.Numbers;

    public override Bounds Bounds => Bounds.Around(Position + new Vector2(0, 2.35f), new Vector2(1.4f, 0.25f));

    public override void Draw(Batch batch)
    {
        Vector2 middle = Object.DrawPosition + new Vector2(0, 2.35f);
        batch.NineSlice(trough, Matrix3x2.Identity, Bounds.Around(middle, new Vector2(1.375f, 0.229f)), Color.White);

        // Four pieces are lit and the fifth is dark. Subtracting 2 centres the row: the middles
        // run from -0.512 to 0.512, and a step of 0.256 with pieces 0.236 wide leaves gaps of
        // 0.02.
        for (int i = 0; i < 5; i++)
            batch.NineSlice(i < 4 ? on : off, Matrix3x2.Identity, Bounds.Around(middle + new Vector2((i - 2) * 0.256f, 0), new Vector2(0.236f, 0.146f)), Color.White);
    }
}
