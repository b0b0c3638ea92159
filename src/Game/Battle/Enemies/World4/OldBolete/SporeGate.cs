/*
 * Runs a portal that grows open, casts one repeating skill and shrinks away. The caster must be
 * set before Play, which reads the duration from its configuration. Each fixed step then counts
 * down, and the object switches itself off once fully closed.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A ring of toadstools that sends hunters in its caster's name. It closes when its time is up or its caster dies.</summary>
public sealed class SporeGate : CharacterObjectBase
{
    public const string Address = "MireShot/SporeGate";

    private const float OpenSeconds = 0.3f;

    private readonly ValueConfigSearch duration = new("[{0}]Gate_Duration");
    private float secondsLeft;
    private float openness;

    public static SceneObject Create()
    {
        SceneObject mouth = new("Mouth");
        RangeShotTask hunter = new()
        {
            RunOnStart = true,
            Bullet = BossObjects.Bullet(World4Shots.Hunter, "Gate_"),
            Pos = mouth,
            BulletDelayBtwShot = 0,
            VFX_Name = World4Shots.SporeCloud,
            Meanwhile = [new PlaySoundTask("Bolete/Hunter")],
        };

        // The mouth is both the hunter's shot point and a child, so that shots leave from wherever
        // the gate stands.
        return new SceneObject
        {
            Components = [new SporeGate(), new AutoCastSkill(), new SkillEngine(new MultiTaskSkill(0) { CooldownSkillValue = new("[{0}]Gate_Interval"), Steps = [hunter] })],
            Children = [Turning("world4-shots/gate", 25, order: -2), Turning("world4-shots/gate.swirl", -260, order: -1), mouth],
        };
    }

    public override void Play()
    {
        (secondsLeft, openness) = (OpenSeconds + (Caster == null ? 0 : duration.For(Caster)), 0);
        Object.LocalScale = Vector2.Zero;
        base.Play();
    }

    protected override void OnFixedUpdate(float step)
    {
        secondsLeft = Caster is { IsAlive: true, IsDead: false } ? secondsLeft - GameTime.Delta : 0;
        bool isOpen = secondsLeft > 0;
        // A step of 0.02 changes openness by about 0.067, so opening takes 15 steps. Clamp returns
        // exactly 0 at the lower end, which makes the equality test below reliable.
        openness = Math.Clamp(openness + (isOpen ? step : -step) / OpenSeconds, 0, 1);
        Object.LocalScale = new Vector2(openness);

        if (isOpen)
            base.OnFixedUpdate(step);
        else if (openness == 0)
            Object.SetActive(false);
    }

    private static SceneObject Turning(string sprite, float degreesPerSecond, int order) => new("Picture")
    {
        Components = [new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Enemies, Order = order }, new SpinningPicture(degreesPerSecond)],
    };
}
