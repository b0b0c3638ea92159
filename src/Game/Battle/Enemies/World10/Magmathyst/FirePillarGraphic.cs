/*
 * Draws a flame that stretches with its object and a foot that does not. Time since enabling
 * drives growth and flicker, while the object's AutoDestroyObject decides when both grow thin.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>The flame of a pillar that is one unit high. It shoots up, flickers, and thins out just before its time is over.</summary>
public sealed class FirePillarGraphic : Graphic
{
    private const float PictureHeight = 4;
    private const float RiseSeconds = 0.1f;
    private const float FadeSeconds = 0.2f;
    private const float FlickerSeconds = 0.08f;

    private readonly Sprite[] flames = [.. Enumerable.Range(1, 3).Select(frame => Sprites.Get($"world10-shots/pillar.{frame}"))];
    private readonly Sprite foot = Sprites.Get("world10-shots/pillar.foot");
    private float time;

    public override Bounds Bounds => BoundsOf(new Bounds(new Vector2(-1, -0.2f), new Vector2(1, 1.2f)));

    private AutoDestroyObject Lifetime => field ??= Get<AutoDestroyObject>();

    public override void Draw(Batch batch)
    {
        // Stays 1 until the last 0.2 seconds; with 0.1 left it is 0.5.
        float width = Math.Clamp((Lifetime.TimeDestroy - time) / FadeSeconds, 0, 1);
        // Dividing by 4 makes the picture one unit high, so the object's scale sets the length.
        float height = MathF.Min(time / RiseSeconds, 1) / PictureHeight;

        batch.Sprite(flames[(int)(time / FlickerSeconds) % flames.Length], Matrix3x2.CreateScale(width, height) * Object.DrawMatrix);
        // Dividing by the Y scale cancels the stretch, so a long pillar keeps a normal foot.
        batch.Sprite(foot, Matrix3x2.CreateScale(width, 1 / Object.LocalScale.Y) * Object.DrawMatrix);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Pillars are reused, so each new one must rise from zero again.
        time = 0;
    }

    protected override void OnUpdate(float delta) => time += delta;
}
