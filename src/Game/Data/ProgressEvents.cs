/*
 * Adds named keys for player actions to EventKey as static extension properties, so that they read
 * like its own members; each read builds a new key from a fixed number.
 */
namespace Game.Data;

/// <summary>Actions of the player that quests, achievements and missions count.</summary>
public static class ProgressEvents
{
    /// <summary>
    /// The numbers are not consecutive: DataEvents extends the same type and already uses 30000,
    /// 30019 and 30020, so check both classes before choosing one.
    /// </summary>
    extension(EventKey)
    {
        public static EventKey Action_ClearDungeonGold => new(30002);
        public static EventKey Action_ClearDungeonScroll => new(30003);
        public static EventKey Action_ClearDungeonStone => new(30004);
        public static EventKey Action_OpenSilverChest => new(30005);
        public static EventKey Action_OpenGoldenChest => new(30006);
        public static EventKey Action_OpenHeroChest => new(30007);
        public static EventKey Action_UpgradeTalent => new(30011);
        public static EventKey Action_PlayDungeonGold => new(30014);
        public static EventKey Action_PlayDungeonScroll => new(30015);
        public static EventKey Action_PlayDungeonStone => new(30016);

        /// <summary>The resource and the amount that was collected.</summary>
        public static EventKey<EResource, long> Action_IdleResourceClaim => new(30022);
    }
}
