using System.Numerics;

namespace Game.Battle;

/// <summary>A red line above an enemy.</summary>
public class EnemyHealthBar : HealthBarBase
{
    private const float Rim = 0.031f;

    /// <summary>The speed at which the pale part follows the health, as a share of the bar per second.</summary>
    private const float FollowSpeed = 1.4f;

    private static readonly Color Lost = Color.Hex("FFE9E4");

    private readonly Sprite trough = Sprites.Get("ui-kit-4/foe.trough");
    private readonly Sprite hpBar = Sprites.Get("ui-kit-4/foe.fill");
    private float recentShare = 1;

    protected override Vector2 Size => new(1, 0.146f);

    /// <summary>Whether the bar is shown before the first hit.</summary>
    protected virtual bool IsShownWhenFull => false;

    protected override void Draw(Batch batch, Bounds area)
    {
        if (Share == 0 || (Share == 1 && !IsShownWhenFull))
            return;

        Bounds inner = area.GrownBy(-Rim);
        batch.NineSlice(trough, Matrix3x2.Identity, area, Color.White);
        batch.Rectangle(Matrix3x2.Identity, new Bounds(inner.Min + inner.Size * new Vector2(Share, 0), inner.Min + inner.Size * new Vector2(recentShare, 1)), Lost);
        batch.Filled(hpBar, Matrix3x2.Identity, inner, Share, FillWay.Right, Color.White);
    }

    protected override void OnLateUpdate(float delta) => recentShare = MathF.Max(Share, recentShare - FollowSpeed * delta);
}
