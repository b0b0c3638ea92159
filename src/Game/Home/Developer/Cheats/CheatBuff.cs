/*
 * Offers the rows of the buff table as a choice and casts the type of the row that is selected at
 * the time of the click, through DebugOptions.
 */
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Gives the hero any card.</summary>
public sealed class CheatBuff(BuffTable buffs, DebugOptions options) : UICheat
{
    public override void Init()
    {
        UICheatChoice<BuffEntity> buff = ChoiceOf(buffs);
        Add(CheatKit.Line("Card", buff, new UIButtonCheat("Cast", () => options.CastAbility(buff.Value.Type))));
    }

    internal static UICheatChoice<BuffEntity> ChoiceOf(BuffTable buffs) => new(buffs.Rows, static (row, _) => $"{row.Id}. {row.Type}");
}
