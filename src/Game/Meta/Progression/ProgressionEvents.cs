namespace Game.Meta;

/// <summary>Events of the skill tree, talents, technology and the mine.</summary>
public static class ProgressionEvents
{
    extension(EventKey)
    {
        /// <summary>A block of the mine was broken.</summary>
        public static EventKey<QuagmireCellSave> QuagmireCellDeleted => new(30024);

        /// <summary>The player has chosen a tool of the mine.</summary>
        public static EventKey<EQuagmireBooster, QuagmireBoosterShape> QuagmireBoosterSelected => new(30025);

        /// <summary>One unit of a tool was spent on a dig.</summary>
        public static EventKey<EQuagmireBooster> QuagmireBoosterUsed => new(30026);

        /// <summary>The id of the selected technology node.</summary>
        public static EventKey<int> SelectTechSkill => new(30027);
    }
}
