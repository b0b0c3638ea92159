using System.Numerics;
using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>One socket of the wishlist. A click on its card explains the card.</summary>
public sealed class UITowerStageBuffItem : Button
{
    /// <summary>The width at which the frames of cards are drawn; other sizes are scaled from it.</summary>
    private const float FrameWidth = 172;
    private const float HeightPerWidth = 1.14f;

    private readonly Image buffIcon = new() { Size = new Vector2(112), At = new Vector2(0, -10) };
    private readonly Plate frame;
    private BuffEntity? card;

    public UITowerStageBuffItem(float width)
    {
        Size = new Vector2(width, width * HeightPerWidth);
        IsEnabled = () => card != null;
        Clicked = () => PanelManager.Open<UITooltipPanel>(tooltip => tooltip.Show(new BuffData(card!.Type)));
        frame = new Plate
        {
            Picture = () => card == null ? "Tower/socket" : CardStyle.Of(card).Border,
            Size = new Vector2(FrameWidth, FrameWidth * HeightPerWidth),
            LocalScale = new Vector2(width / FrameWidth),
            Children = [buffIcon],
        };
        Add(frame);
    }

    /// <summary>Null empties the socket.</summary>
    public void Set(BuffEntity? buff)
    {
        if (buff == card)
            return;

        card = buff;
        buffIcon.Show(buff?.IconSprite);
    }
}
