using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Shows on the ground the radius of an attack before it lands. The mark fills up until then and returns to its pool.</summary>
public sealed class LandingMark : Graphic
{
    public const string Address = "LandingMark";

    /// <summary>Half the width of the picture, in units.</summary>
    private const float PictureRadius = 1.2f;

    /// <summary>Light rises this high from the mark, because a small flat mark alone is lost among the grass and the feet.</summary>
    private const float GlowHeight = 0.9f;

    /// <summary>Paler than the enemies' red, which is no brighter than the skies of the dark worlds.</summary>
    private static readonly Color Glow = Color.Hex("FF7A90");

    private readonly Sprite picture = Sprites.Get("boss-objects/mark.ground");
    private float radius;
    private float seconds;
    private float time;
    private bool staysUntilReturned;

    public float Radius => radius;

    public float SecondsLeft => seconds - time;

    /// <summary>The height of a pale column on the mark, for attacks that cannot be jumped over.</summary>
    public float Height { get; set; }

    public override Bounds Bounds => Bounds.Around(Position + new Vector2(0, Height / 2), new Vector2(radius * 2, 2 * GlowHeight + Height));

    /// <param name="staysUntilReturned">For an attack whose time is only an estimate: the owner returns the mark.</param>
    public static LandingMark Show(Vector2 position, float radius, float seconds, bool staysUntilReturned = false)
    {
        LandingMark mark = GameObjectSpawner.Get<LandingMark>(Address, EPool.Projectile);
        (mark.Position, mark.radius, mark.seconds, mark.staysUntilReturned) = (position, radius, seconds, staysUntilReturned);
        mark.Height = 0;
        mark.Object.SetActive(true);
        return mark;
    }

    public override void Draw(Batch batch)
    {
        Matrix3x2 place = Matrix3x2.CreateScale(radius / PictureRadius) * Object.DrawMatrix;
        float progress = MathF.Min(time / seconds, 1);
        Vector2 filled = new Vector2(PictureRadius * 2, 0.36f) * progress;
        Color red = ElementShades.Enemy.Base;
        if (Height > 0)
            batch.Gradient(Object.DrawMatrix, Above(Height), red.Faded(0.04f), red.Faded(0.3f));
        else
            batch.Gradient(Object.DrawMatrix, Above(GlowHeight), red.Faded(0), Glow.Faded(0.4f + 0.4f * progress));
        batch.Sprite(picture, place, Color.White);
        batch.Ellipse(place, Bounds.Around(Vector2.Zero, filled), red.Faded(0.75f));
    }

    protected override void OnUpdate(float delta)
    {
        time += delta;
        if (time > seconds && !staysUntilReturned)
            Object.SetActive(false);
    }

    private Bounds Above(float height) => new(new Vector2(-radius, 0), new Vector2(radius, height));
}
