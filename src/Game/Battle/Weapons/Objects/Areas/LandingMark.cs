using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Shows on the ground the radius of an attack before it lands. The mark fills up until then and returns to its pool.</summary>
public sealed class LandingMark : Graphic
{
    public const string Address = "LandingMark";

    /// <summary>The height of the disc on the ground, as a share of its width. Small discs are rounder, so that they stay visible.</summary>
    private const float Flatness = 0.15f;

    private const float LeastHeight = 0.26f;
    private const float RimWidth = 0.1f;

    /// <summary>Light rises this high from the mark, because a small flat mark alone is lost among the grass and the feet.</summary>
    private const float GlowHeight = 0.9f;

    /// <summary>Paler than the enemies' red, which is no brighter than the skies of the dark worlds.</summary>
    internal static readonly Color Pale = Color.Hex("FFC9C4");

    private static readonly Color Inside = Color.Hex("8E1F45");

    private float radius;
    private float seconds;
    private float time;
    private TimeKind clock;
    private bool staysUntilReturned;

    public override TimeKind Time => clock;

    public float Radius => radius;

    public float SecondsLeft => seconds - time;

    /// <summary>The height of a pale column on the mark, for attacks that cannot be jumped over.</summary>
    public float Height { get; set; }

    public override Bounds Bounds => Bounds.Around(Position + new Vector2(0, Height / 2), new Vector2(radius * 2, 2 * GlowHeight + Height));

    /// <param name="clock">That of the attack. Slow motion does not slow a body in free flight, so its mark needs the battle's clock.</param>
    /// <param name="staysUntilReturned">For an attack whose time is only an estimate: the owner returns the mark.</param>
    public static LandingMark Show(Vector2 position, float radius, float seconds, TimeKind clock = TimeKind.Game, bool staysUntilReturned = false)
    {
        LandingMark mark = GameObjectSpawner.Get<LandingMark>(Address, EPool.Projectile);
        (mark.Position, mark.radius, mark.seconds, mark.clock, mark.staysUntilReturned) = (position, radius, seconds, clock, staysUntilReturned);
        mark.Height = 0;
        mark.Object.SetActive(true);
        return mark;
    }

    public override void Draw(Batch batch)
    {
        Matrix3x2 matrix = Object.DrawMatrix;
        float progress = MathF.Min(time / seconds, 1);
        Shades shades = ElementShades.Enemy;
        if (Height > 0)
            batch.Gradient(matrix, Above(Height), shades.Base.Faded(0.04f), shades.Base.Faded(0.3f));
        else
            batch.Gradient(matrix, Above(GlowHeight), shades.Base.Faded(0), Pale.Faded(0.35f + 0.4f * progress));

        Vector2 size = new(radius * 2, MathF.Max(radius * 2 * Flatness, LeastHeight));
        Vector2 inside = size - new Vector2(2 * RimWidth);
        Disc(size + new Vector2(2 * RimWidth), shades.Dark);
        Disc(size, Pale);
        Disc(inside, Inside);
        Disc(inside * progress, shades.Base);

        void Disc(Vector2 extent, Color color) => batch.Ellipse(matrix, Bounds.Around(Vector2.Zero, extent), color);
    }

    protected override void OnUpdate(float delta)
    {
        time += delta;
        if (time > seconds && !staysUntilReturned)
            Object.SetActive(false);
    }

    private Bounds Above(float height) => new(new Vector2(-radius, 0), new Vector2(radius, height));
}
