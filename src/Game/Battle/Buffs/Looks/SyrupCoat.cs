using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Coats the enemy shots in view with a drop of syrup that trails behind them.</summary>
public sealed class SyrupCoat : BaseBuffObject
{
    /// <summary>Reaches the corners of the view from a hero at its edge.</summary>
    private const float Reach = 22;

    private readonly Sprite syrup = Sprites.Get("card-looks/syrup");
    private readonly List<Collider> shots = [];

    public SyrupCoat() => (DrawLayer, Order) = (DrawLayers.Shots, -1);

    /// <summary>Skills announce their shots without the object, so the shots are looked up.</summary>
    protected override void DrawLook(Batch batch)
    {
        Physics.OverlapCircle(Middle, Reach, shots, Layers.EnemyProjectile);

        foreach (Collider shot in shots)
        {
            if (shot.Object.Find<IMove>()?.GetDirection() is not { } direction || direction == Vector2.Zero)
                continue;

            float size = (1 + 0.12f * Buff.BuffData.Level) * MathF.Abs(shot.Object.LocalScale.Y);
            batch.Sprite(syrup, Placed(shot.Object.DrawPosition, size, float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X))));
        }
    }
}
