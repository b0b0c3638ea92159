using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A picture that the owner of a buff wears on a bone of the figure.</summary>
public sealed class WornSprite : BaseBuffObject
{
    private readonly Sprite sprite;
    private readonly string bone;

    /// <param name="offset">From the bone's joint, in world units, for a figure that faces right.</param>
    public WornSprite(string sprite, string bone, Vector2 offset, bool isBehind = false)
    {
        (this.sprite, this.bone, Offset) = (Sprites.Get(sprite), bone, offset);
        DrawLayer = DrawLayers.Hero;
        Order = isBehind ? -1 : 1;
    }

    public Vector2 Offset { get; }

    /// <summary>The scale for the buff's state and the running seconds; 0 hides the picture.</summary>
    public Func<AbstractBuff, float, float> Scale { get; init; } = static (_, _) => 1;

    /// <summary>The same for its angle, in degrees.</summary>
    public Func<AbstractBuff, float, float> Angle { get; init; } = static (_, _) => 0;

    protected override void DrawLook(Batch batch)
    {
        float scale = Scale(Buff, Seconds);

        if (scale > 0 && Buff.Caster.AnimationHandler?.Anim is { } figure)
            batch.Sprite(sprite, Placed(Offset, scale, Angle(Buff, Seconds)) * figure.PlaceOf(bone).Matrix, Tint.Times(figure.Tint));
    }
}
