namespace Game.Home;

/// <summary>Events of the home screen.</summary>
public static class HomeEvents
{
    extension(EventKey)
    {
        /// <summary>A gate was selected. Carries its dungeon id, or -1 for the last, barred gate.</summary>
        public static EventKey<int> SelectMap => new(10014);
    }
}
