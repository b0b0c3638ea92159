/*
 * Advances one timer on game time, from which Show derives both the picture and the scale.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>A flame that grows in flight and alternates between two pictures.</summary>
public sealed class FlamePicture : Component
{
    private const float Flicker = 0.05f;
    private const float GrownAfter = 0.16f;

    private static readonly string[] Names = ["shots/shot.FlameThrower.1", "shots/shot.FlameThrower.2"];

    private readonly Sprite[] pictures = [Sprites.Get(Names[0]), Sprites.Get(Names[1])];
    private float time;

    public override TimeKind Time => TimeKind.Game;

    private SpriteGraphic Graphic => field ??= Get<SpriteGraphic>();

    protected override void OnEnabled()
    {
        // Restarting at 0 lets a flame that is enabled again grow from its smallest size.
        time = 0;
        Show();
    }

    protected override void OnAnimate(float delta)
    {
        time += delta;
        Show();
    }

    private void Show()
    {
        // At 0.12 s, 0.12 / 0.05 = 2.4 is cut to 2, and 2 % 2 picks the first picture.
        Graphic.Sprite = pictures[(int)(time / Flicker) % 2];
        // Grows from 0.5 to 1.15 and then stays there; halfway, at 0.08 s, it is 0.825.
        Object.LocalScale = new Vector2(0.5f + 0.65f * MathF.Min(time / GrownAfter, 1));
    }
}
