using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The levels side by side, with the ground of all behind the rewards of any.</summary>
internal sealed class UIBattlePassRoad : Row
{
    protected override void Draw(Batch batch)
    {
        foreach (UIBattlePassItem card in Children.OfType<UIBattlePassItem>())
        {
            using Batch.Scope place = batch.Inside(Matrix3x2.CreateTranslation(card.LocalPosition * PixelsPerUnit));
            card.DrawGround(batch);
        }
    }
}
