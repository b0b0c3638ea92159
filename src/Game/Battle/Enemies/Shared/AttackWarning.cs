using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// The warning before an enemy's attack. It stretches the wind-up of the attack animation to the configured seconds, sounds
/// its start and the blow, and lets light gather at the points of the figure that the attack will come from.
/// </summary>
/// <param name="points">Bones or named points of the figure.</param>
public sealed class AttackWarning(params string[] points) : Graphic
{
    private const string WholeAttack = "attack/combo_1";
    private const string WindUp = "attack/combo_1_1";
    private const float GlowSize = 1.3f;
    private const float ClosedShare = 0.3f;

    private readonly Sprite glow = Sprites.Get("effects/p.glow");
    private ClipEntry? clip;
    private float windUpLength;

    public ValueConfigSearch Seconds { get; init; } = new("[{0}]Warning");

    /// <summary>Heard at the animation's attack event; empty for none.</summary>
    public string StrikeSound { get; init; } = "Enemy/Shoot";

    /// <summary>The diameter from which the ring around each point closes.</summary>
    public float RingSize { get; init; } = 1.5f;

    /// <summary>False leaves only the ring, for a figure that lights up by itself.</summary>
    public bool Glows { get; init; } = true;

    public bool IsWarning => clip is { IsDone: false } && clip.Time < windUpLength;

    public override Bounds Bounds => Figure.Bounds;

    private Figure Figure => field ??= Get<Figure>();

    public override void Draw(Batch batch)
    {
        if (!IsWarning)
            return;

        float progress = clip!.Time / windUpLength;
        Shades shades = ElementShades.Enemy;
        foreach (string point in points)
        {
            Matrix3x2 matrix = Matrix3x2.CreateTranslation(Figure.PlaceOf(point).Position);
            Bounds ring = Bounds.Around(Vector2.Zero, new Vector2(RingSize * float.Lerp(1, ClosedShare, progress)));
            batch.Ring(matrix, ring, shades.Base.WithAlpha(0), shades.Base.Faded(MathF.Min(progress * 3, 1)), 0.14f);
            if (!Glows)
                continue;

            batch.Sprite(glow, Matrix3x2.CreateScale(GlowSize * (0.5f + progress)) * matrix, shades.Base.Faded(0.35f + 0.6f * progress));
            batch.Sprite(glow, Matrix3x2.CreateScale(GlowSize * 0.55f * progress) * matrix, shades.Light, 0, true);
        }
    }

    protected override void OnCreated()
    {
        (DrawLayer, Order) = (Figure.DrawLayer, Figure.Order + 1);
        windUpLength = Figure.Skeleton.DurationOf(WindUp);
        Figure.ClipStarted += OnClipStarted;
        Figure.EventRaised += OnEvent;
    }

    private void OnClipStarted(ClipEntry entry)
    {
        if (entry.Name is not (WholeAttack or WindUp) || Object.FindAbove<ActorBase>() is not { } actor)
            return;

        clip = entry;
        if (Seconds.For(actor.Object) is > 0 and float configured)
            entry.Speed = windUpLength / configured;
        Play("Enemy/Warning");
    }

    private void OnEvent(ClipEntry entry, string name)
    {
        if (name == "scrape")
            GameObjectSpawner.Get<EffectAbstract>("VFX_SmokeJumpTouchGround").Active(Position);
        if (name != StepAnimation.ATTACK_TRACKING)
            return;

        entry.Speed = 1;
        if (StrikeSound != "")
            Play(StrikeSound);
    }

    private void Play(string sound) => Object.FindAbove<ActorBase>()?.SoundHandler?.PlayOneShot(Sounds.Find(sound), 1);
}
