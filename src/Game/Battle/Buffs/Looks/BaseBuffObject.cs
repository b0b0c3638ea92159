using System.Numerics;

namespace Game.Battle;

/// <summary>Shows the buff on the same object. It only draws and has no part in the rules.</summary>
public abstract class BaseBuffObject : Graphic
{
    /// <summary>The camera follows the owner, so the graphic is never culled.</summary>
    public override Bounds Bounds => Camera.Main.Area;

    protected AbstractBuff Buff => field ??= Get<AbstractBuff>();

    /// <summary>The middle of the owner as it is drawn in this frame.</summary>
    protected Vector2 Middle => Buff.Caster.GetMidTransform().DrawPosition;

    /// <summary>Seconds that drive the animation; they wrap to keep a float precise.</summary>
    protected static float Seconds => GameTime.Now.Within(3600);

    public sealed override void Draw(Batch batch)
    {
        if (!Buff.Caster.IsDead)
            DrawLook(batch);
    }

    protected abstract void DrawLook(Batch batch);

    protected static Matrix3x2 Placed(Vector2 position, float scale, float degrees = 0) =>
        Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)) * Matrix3x2.CreateTranslation(position);
}
