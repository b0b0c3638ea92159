/*
 * Adds a line with a card choice, a Load button and a preview, whose image changes only when Load
 * is pressed.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Shows the icon of any card.</summary>
public sealed class TestLoadIconBuff(BuffTable buffs) : UICheat
{
    public override void Init()
    {
        UICheatChoice<BuffEntity> buff = CheatBuff.ChoiceOf(buffs);
        Image icon = new();
        Add(CheatKit.Line("Card icon", buff, new UIButtonCheat("Load", () => icon.Show(buff.Value.IconSprite)), new Widget { Size = new Vector2(160, 76), Children = [icon] }));
    }
}
