using Game.Battle;
using Game.Core;

namespace Game.Modes;

/// <summary>The result of a run in a resource dungeon.</summary>
public sealed class UIDungeonEventEndGamePanel(DungeonEventSessionSave session) : UIBaseEndGamePanel("Result/ToDungeons")
{
    protected override string ZoneTxt => field ??= LocalizeText.GetLocalize($"Common/DungeonEvent_Title_{session.Type}");
}
