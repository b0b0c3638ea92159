using Game.Data;

namespace Game.Battle;

/// <summary>Static access to the cards of the battle that is being played.</summary>
public static class RunCards
{
    /// <summary>Null outside a battle.</summary>
    public static DungeonBuffData? Record => GameController.Instance is { } battle
        ? battle.GetSession()?.BuffSession.Dungeon ?? (battle.GetMainActor()?.BuffHandler as BuffHandler)?.Cards
        : null;

    public static BuffCollectionData Collection => new() { BuffEquipped = Record?.BuffEquipped ?? [] };

    /// <summary>0 for a card that the run does not have.</summary>
    public static int LevelOf(EBuff card) => Record?.BuffEquipped.GetValueOrDefault(card)?.Level ?? 0;
}
