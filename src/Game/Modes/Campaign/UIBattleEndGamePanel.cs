using Game.Battle;
using Game.Core;

namespace Game.Modes;

/// <summary>The result of a campaign run.</summary>
public sealed class UIBattleEndGamePanel : UIBaseEndGamePanel
{
    protected override string ZoneName => LocalizeText.GetLocalize($"Dungeon/Dungeon_{Outcome.Dungeon + 1}");
}
