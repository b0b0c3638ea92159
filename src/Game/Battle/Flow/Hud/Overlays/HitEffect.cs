using System.Numerics;

namespace Game.Battle;

/// <summary>Flashes the edges of the screen red when the hero is hit, and leaves the middle readable.</summary>
public sealed class HitEffect : Overlay
{
    private const float Seconds = 0.4f;

    private static readonly Color Hurt = Color.Hex("FF2E5F");

    private float left;

    public static HitEffect? Instance => GameUIPanel.Instance?.HitEffect;

    public void SetUp() => left = Seconds;

    protected override void OnUpdate(float delta) => left -= delta;

    protected override void Draw(Batch batch)
    {
        if (left > 0)
            batch.Vignette(Matrix3x2.Identity, DrawnArea, Hurt.WithAlpha(0.9f * left / Seconds), clear: 0.56f);
    }
}
