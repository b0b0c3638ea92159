using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The levels side by side, with the ground of all behind the rewards of any.</summary>
internal sealed class UIBattlePassRoad : Row
{
    protected override void Draw(Batch batch)
    {
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not UIBattlePassItem card)
                continue;

            using Batch.Scope place = batch.Inside(Matrix3x2.CreateTranslation(card.LocalPosition * PixelsPerUnit));
            card.DrawGround(batch);
        }
    }
}
