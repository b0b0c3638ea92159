namespace Game.Meta;

/// <summary>Events of the skill tree, talents, technology and the mine.</summary>
public static class ProgressionEvents
{
    extension(EventKey)
    {
        /// <summary>The id of the selected technology node.</summary>
        public static EventKey<int> SelectTechSkill => new(30027);
    }
}
