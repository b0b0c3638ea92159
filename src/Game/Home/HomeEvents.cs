namespace Game.Home;

/// <summary>What happens on the home screen.</summary>
public static class HomeEvents
{
    extension(EventKey)
    {
        /// <summary>Another gate stands in the middle: the dungeon behind it, -1 for the one that is still to come.</summary>
        public static EventKey<int> SelectMap => new(10014);
    }
}
