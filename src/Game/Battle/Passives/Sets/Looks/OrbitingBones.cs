/*
 * Draws the charges left in the wearer's BoneArmorPassive, reading the count at each draw, so the
 * ring closes up as hits are spent.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Bones that orbit the wearer, one for each hit that will still miss.</summary>
public sealed class OrbitingBones : Graphic
{
    private readonly Sprite bone = Sprites.Get("gear-looks/bone");

    public OrbitingBones() => (DrawLayer, Order) = (DrawLayers.Hero, 3);

    public override Bounds Bounds => Bounds.Around(Position, new Vector2(3));

    private BoneArmorPassive Armor => field ??= Get<BoneArmorPassive>();

    public override void Draw(Batch batch)
    {
        for (int i = 0; i < Armor.CurrentImmuneLeft; i++)
        {
            // With 3 bones left they stand 120 degrees apart. At 0 the loop body is not entered,
            // so nothing is divided by 0.
            float angle = (GameTime.Now * 2.4).Within(Math.Tau) + MathF.Tau * i / Armor.CurrentImmuneLeft;
            Vector2 place = Object.DrawPosition + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 1.15f;
            batch.Sprite(bone, Matrix3x2.CreateRotation(angle * 2) * Matrix3x2.CreateTranslation(place));
        }
    }
}
