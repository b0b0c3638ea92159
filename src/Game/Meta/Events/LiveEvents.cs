namespace Game.Meta;

/// <summary>Events of quests, milestones, the battle pass and the lucky wheel.</summary>
public static class LiveEvents
{
    extension(EventKey)
    {
        public static EventKey ClaimQuest => new(1012);
        public static EventKey ClaimDungeonWorld => new(10012);
        public static EventKey BuyPremiumBattlePass => new(10033);
        public static EventKey FinishBattlePass => new(10037);
        public static EventKey LuckyWheelSpin => new(10048);
    }
}
