using Game.Data;

namespace Game.Battle;

/// <summary>The events of a stage, in the order in which they occur.</summary>
public static class FlowEvents
{
    extension(EventKey)
    {
        /// <summary>A drone's speed boost starts (true) or ends (false).</summary>
        public static EventKey<bool> SpeedBoost => new(10026);

        /// <summary>A room is built and the hero is placed in it.</summary>
        public static EventKey<ERoomType> EnterRoom => new(1010);

        /// <summary>The hero's drone was created. The controller places it.</summary>
        public static EventKey<Character> DroneSpawn => new(1011);

        /// <summary>The start feedback has ended and actors start to act.</summary>
        public static EventKey StageStart => new(131);

        /// <summary>The fight in a normal room starts. Arguments: dungeon, stage.</summary>
        public static EventKey<int, int> GameStart => new(10017);

        /// <summary>A wave is about to spawn. Arguments: its index, the number of waves.</summary>
        public static EventKey<int, int> WaveStart => new(10018);

        /// <summary>The seconds until the next wave spawns, even if the current one is not defeated.</summary>
        public static EventKey<int> WaveCountDown => new(10019);

        /// <summary>A wave and the seconds until it starts; -1 for no pause. Nothing raises it at present.</summary>
        public static EventKey<DungeonWaveEntity, float> ShowCooldownWave => new(145);

        /// <summary>An enemy is about to be set up. Listeners may change its stats.</summary>
        public static EventKey<ActorBase, IStatGroup> SetupStatEnemy => new(30039);

        public static EventKey StartBattleBoss => new(30037);

        /// <summary>The room is clear. The argument is true for a room without enemies.</summary>
        public static EventKey<bool> GameClear => new(100);

        /// <summary>A boss room is clear. The exit stays closed until <c>BossChestHidden</c>.</summary>
        public static EventKey BossChestSpawned => new(10001);

        /// <summary>The chest has opened.</summary>
        public static EventKey<EChest> BossChestTrigger => new(10003);

        public static EventKey BossChestHidden => new(10002);

        /// <summary>The hero has entered the exit portal.</summary>
        public static EventKey TriggerPortal => new(128);

        /// <summary>The teleport has ended. The argument is true for a portal that grants cards.</summary>
        public static EventKey<bool> StageFinish => new(101);

        /// <summary>Opens one of the stage's card choices.</summary>
        public static EventKey SelectBuff => new(114);

        /// <summary>A campaign run has ended, won or lost.</summary>
        public static EventKey Action_ClearDungeon => new(30001);

        /// <summary>The last stage of a world was won. The argument is its number, counted from 1.</summary>
        public static EventKey<int> Action_ClearNewDungeon => new(30018);
    }
}
