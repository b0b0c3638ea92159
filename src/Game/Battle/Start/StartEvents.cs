namespace Game.Battle;

/// <summary>What the play buttons tell everybody.</summary>
public static class StartEvents
{
    extension(EventKey)
    {
        /// <summary>The player has started a run of the campaign.</summary>
        public static EventKey Action_PlayDungeon => new(30013);
    }
}
