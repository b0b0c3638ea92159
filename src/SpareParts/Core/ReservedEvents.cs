namespace Game.Core;

/// <summary>Event numbers that are taken although nothing raises these events at present. Do not reuse them.</summary>
public static class ReservedEvents
{
    extension(EventKey)
    {
        public static EventKey NONE => new(-1);
        public static EventKey AddBuff => new(0);
        public static EventKey FinishBuff => new(2);
        public static EventKey UpdateCurrency => new(3);
        public static EventKey RerollBuff => new(105);
        public static EventKey TriggerAttack => new(124);
        public static EventKey PreSpeedFireBullet => new(125);
        public static EventKey PortalTeleport => new(126);
        public static EventKey UpdateFragment => new(137);
        public static EventKey RarityMerge_Successful => new(142);
        public static EventKey ChangeDrone => new(10015);
        public static EventKey SpawnEffect => new(10035);
        public static EventKey GetTangledRoot => new(10041);
        public static EventKey SpawnObjectAtRoot => new(10042);
        public static EventKey Tutorial => new(10046);
        public static EventKey Action_Login => new(30012);
        public static EventKey Action_UpgradeHeroStar => new(30021);
        public static EventKey TowerModeStartBattle => new(30040);
    }
}
