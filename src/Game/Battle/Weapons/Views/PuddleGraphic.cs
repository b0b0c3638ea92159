using System.Numerics;

namespace Game.Battle;

/// <summary>A puddle on the ground. On a wall it is shown as a splash that runs down.</summary>
/// <param name="name">The picture on the ground. The one on a wall has the same name with ".wall", and runs to its right.</param>
public sealed class PuddleGraphic(string name) : SpriteGraphic(name)
{
    /// <summary>The sine of the slope from which a surface counts as a wall.</summary>
    private const float Steep = 0.7f;

    private readonly Sprite splash = Sprites.Get($"{name}.wall");

    public override void Draw(Batch batch)
    {
        float rise = Vector2.Normalize(Vector2.TransformNormal(Vector2.UnitX, Object.WorldMatrix)).Y;
        if (MathF.Abs(rise) < Steep)
            base.Draw(batch);
        else
            batch.Sprite(splash, Matrix3x2.CreateScale(-MathF.Sign(rise), 1) * Object.DrawMatrix, Tint);
    }
}
