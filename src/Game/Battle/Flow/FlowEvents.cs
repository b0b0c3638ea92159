using Game.Data;

namespace Game.Battle;

/// <summary>The events of a stage, in the order in which they occur.</summary>
public static class FlowEvents
{
    extension(EventKey)
    {
        /// <summary>A drone's speed boost begins (true) or ends (false).</summary>
        public static EventKey<bool> SpeedBoost => new(10026);

        /// <summary>A room is built and the hero stands in it.</summary>
        public static EventKey<ERoomType> EnterRoom => new(1010);

        /// <summary>The hero's drone was created; the controller places it.</summary>
        public static EventKey<Character> DroneSpawn => new(1011);

        /// <summary>The start feedback has played: actors begin to act.</summary>
        public static EventKey StageStart => new(131);

        /// <summary>The fight in a normal room begins: dungeon, stage.</summary>
        public static EventKey<int, int> GameStart => new(10017);

        /// <summary>A wave is about to spawn: its index, the number of waves.</summary>
        public static EventKey<int, int> WaveStart => new(10018);

        /// <summary>The seconds left until the next wave comes regardless.</summary>
        public static EventKey<int> WaveCountDown => new(10019);

        /// <summary>An enemy is about to be set up; listeners may still change its stats.</summary>
        public static EventKey<ActorBase, IStatGroup> SetupStatEnemy => new(30039);

        public static EventKey StartBattleBoss => new(30037);

        /// <summary>The room is clear; true if it had no enemies.</summary>
        public static EventKey<bool> GameClear => new(100);

        /// <summary>A boss room is clear: the exit stays shut until <c>BossChestHidden</c>.</summary>
        public static EventKey BossChestSpawned => new(10001);

        /// <summary>The chest has opened.</summary>
        public static EventKey<EChest> BossChestTrigger => new(10003);

        public static EventKey BossChestHidden => new(10002);

        /// <summary>The hero has entered the exit portal.</summary>
        public static EventKey TriggerPortal => new(128);

        /// <summary>The teleport has ended; true for a portal that grants cards.</summary>
        public static EventKey<bool> StageFinish => new(101);

        /// <summary>Opens the card choice for one of the stage's picks.</summary>
        public static EventKey SelectBuff => new(114);

        /// <summary>A campaign run has ended, won or lost.</summary>
        public static EventKey Action_ClearDungeon => new(30001);

        /// <summary>The last stage of a dungeon was won: its number, counted from 1.</summary>
        public static EventKey<int> Action_ClearNewDungeon => new(30018);
    }
}
