namespace Game.Battle;

/// <summary>Events of the play buttons.</summary>
public static class StartEvents
{
    extension(EventKey)
    {
        /// <summary>Raised when the player starts a run of the campaign.</summary>
        public static EventKey Action_PlayDungeon => new(30013);
    }
}
