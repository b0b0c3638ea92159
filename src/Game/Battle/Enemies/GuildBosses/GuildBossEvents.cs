namespace Game.Battle;

public static class GuildBossEvents
{
    extension(EventKey)
    {
        /// <summary>Sent at every fall of a guild boss, also at its last.</summary>
        public static EventKey BossGuildDefeated => new(30035);
    }
}
