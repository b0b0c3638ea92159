/*
 * Turns the FreezeTime event into a frost level that rises or falls in each update, and draws a
 * vignette and two rows of icicles from it.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Frosts the edges of the screen while the hero is frozen.</summary>
public sealed class UIFreezeEffect : Overlay
{
    private const float FadeSeconds = 0.25f;

    private readonly Sprite icicles = Sprites.Get("hud/icicles");
    private float frost;

    public static UIFreezeEffect? Instance => GameUIPanel.Instance?.FreezeEffect;

    public bool IsFrozen { get; private set; }

    protected override void OnCreated() => Listen(EventKey.FreezeTime, isFrozen => IsFrozen = isFrozen);

    /// <summary>
    /// A step of 0.05 s moves frost by 0.2. The clamp ends at exactly 0, which the test in Draw
    /// relies on.
    /// </summary>
    protected override void OnUpdate(float delta) => frost = Math.Clamp(frost + (IsFrozen ? delta : -delta) / FadeSeconds, 0, 1);

    protected override void Draw(Batch batch)
    {
        if (frost == 0)
            return;

        Bounds area = DrawnArea;
        // Only the height depends on frost, so the icicles grow out of the edge.
        Vector2 tile = icicles.BoxSize * new Vector2(1.4f, 1.4f * Ease.OutQuad.At(frost));
        batch.Vignette(Matrix3x2.Identity, area, ElementShades.Frost.Base.WithAlpha(frost), clear: 0.45f);

        // Neighbours overlap by 2, which hides the seams.
        for (float x = area.Left; x < area.Right; x += tile.X - 2)
        {
            Bounds row = new(new Vector2(x, area.Top - tile.Y + 2), new Vector2(x + tile.X, area.Top + 2));
            batch.Image(icicles, Matrix3x2.Identity, row, Color.White);
            // Half a turn about the centre puts the same row on the bottom edge.
            batch.Image(icicles, Matrix3x2.CreateRotation(MathF.PI, area.Centre), row, Color.White);
        }
    }
}
