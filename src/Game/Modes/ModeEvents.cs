namespace Game.Modes;

/// <summary>Events of the tower, the tower hall and the guild bosses.</summary>
public static class ModeEvents
{
    extension(EventKey)
    {
        public static EventKey TowerHallStartBattle => new(10038);
        public static EventKey TowerHallEndBattle => new(10039);

        public static EventKey<BuildingBase> DestroyBuilding => new(10040);

        /// <summary>The object of the destroyed building.</summary>
        public static EventKey<SceneObject> DestroyBuildingStar => new(10045);

        public static EventKey BossGuildTimeout => new(30038);
    }
}
