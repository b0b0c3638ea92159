using System.Numerics;

namespace Game.Meta;

/// <summary>The chain and padlock in front of one premium reward. When it breaks its halves swing away; from then on a shine passes now and then.</summary>
internal sealed class UIPassChain : Widget
{
    private const float FallSeconds = 0.8f;
    private const float ShinePeriod = 4;
    private const float ShineSeconds = 0.35f;

    private readonly Sprite half = Sprites.Get("pass/chain");
    private readonly Sprite padlock = Sprites.Get("pass/padlock");
    private readonly Sprite shine = Sprites.Get("gear/shine");
    private readonly Func<float> secondsSinceBreak;

    public UIPassChain(Func<float> secondsSinceBreak)
    {
        this.secondsSinceBreak = secondsSinceBreak;
        TouchMode = TouchMode.Transparent;
    }

    protected override void Draw(Batch batch)
    {
        float seconds = secondsSinceBreak();
        if (seconds < FallSeconds)
            DrawChain(batch, Math.Max(seconds, 0) / FallSeconds);
        if (seconds > 0 && seconds % ShinePeriod / ShineSeconds is var pass and < 1)
            batch.Image(shine, Matrix3x2.Identity, DrawnArea, Color.White.WithAlpha(0.5f * MathF.Sin(pass * MathF.PI)), isGlow: true);
    }

    private void DrawChain(Batch batch, float fallen)
    {
        Bounds area = DrawnArea;
        Color tint = Color.White.WithAlpha(1 - fallen * fallen);
        Vector2 hook = new(area.Left, area.Top - 24);
        Bounds left = new(new Vector2(area.Left, area.Top - half.BoxSize.Y), new Vector2(area.Centre.X, area.Top));
        Matrix3x2 swing = Matrix3x2.CreateRotation(-1.3f * MathF.Sin(fallen * 2), hook);
        batch.Image(half, swing, left, tint);
        batch.Image(half, swing * Matrix3x2.CreateScale(-1, 1, area.Centre), left, tint);
        batch.Centered(padlock, new Vector2(area.Centre.X, area.Top - 84 + 160 * fallen - 420 * fallen * fallen), tint, degrees: 70 * fallen);
    }
}
