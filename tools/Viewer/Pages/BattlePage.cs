/*
 * Starts a real battle from the words of an address and lets a bot play it. Build prepares the
 * save, adds the bot to the lasting scene instead of the given root, and then starts a resource
 * dungeon, a tower floor or the campaign. From then on Driver does the work: in each late update
 * it looks for a running battle, lets the bot act and applies the wishes to fall or to skip
 * fights.
 */
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.Visuals;
using Play;

namespace Viewer;

/// <summary>The real campaign from any stage on, played by a bot.</summary>
internal sealed class BattlePage : Page
{
    private const float SecondsUntilFall = 3;

    public override string Address => "Battle/7";

    public override string Shows =>
        "a bot plays the campaign from that stage, a resource dungeon (Battle/Gold) or a floor of the tower (Battle/5/Tower); "
        + "add /World2 for a later world, /Level20 for a stronger hero, /Quick to skip the fights, /Fall for revive and defeat, "
        + "/Attacks to force a boss's attacks in turn (/Attack2 one of them), /Bare to leave the backdrop out";

    public override void Build(SceneObject root, string address)
    {
        string[] words = RestOf(address).Split('/');
        // The first word is a stage counted from 1 or the name of a dungeon event. A word that is
        // no number gives stage 1.
        int stage = int.TryParse(words[0], out int number) ? number : 1;
        // Worlds count from 1 in the address and from 0 in the data: "World2" gives 1, and no such
        // word gives 0.
        int dungeon = words.FirstOrDefault(static word => word.StartsWith("World")) is { } world ? int.Parse(world["World".Length..]) - 1 : 0;
        // Comes before the hero's level and the run are set, as those build on the prepared save.
        PreparedSave.Apply(Host.Current, dungeon);
        if (words.FirstOrDefault(static word => word.StartsWith("Level")) is { } level)
            HeadlessGame.SetHeroLevel(int.Parse(level["Level".Length..]));

        SceneObject bot = Scenes.Lasting.Add(new SceneObject("Bot") { Components = [new Driver(words.Contains("Quick"), words.Contains("Fall"))] });
        // One prefix serves both words: "Attack2" leaves "2" and asks for that attack, while
        // "Attacks" leaves "s", which is no number and passes null for all in turn.
        if (words.FirstOrDefault(static word => word.StartsWith("Attack")) is { } attack)
            bot.Add(new BossRehearsal(int.TryParse(attack["Attack".Length..], out int id) ? id : null));
        if (words.Contains("Bare"))
            bot.Add(new VeilGraphic { Tint = Color.Hex("9A9A9A"), DrawLayer = DrawLayers.Veil });

        // An event's name goes before "Tower", and the campaign is what remains.
        if (Enum.GetNames<EDungeonEvent>().Contains(words[0]))
            Host.Current.Get<DungeonEventService>().PlayFree(Enum.Parse<EDungeonEvent>(words[0]));
        else if (words.Contains("Tower"))
            StartFloor(stage - 1);
        else
            StartCampaign(dungeon, stage);
    }

    /// <summary>
    /// The floor counts from 0. Hero and cards are made ready before the service starts the floor.
    /// </summary>
    private static void StartFloor(int floor)
    {
        TowerRuns.Strengthen(Host.Current, floor);
        TowerRuns.PickAnyCards(Host.Current);
        Host.Current.Get<TowerService>().Start(floor);
    }

    /// <summary>
    /// Makes the run look as if the earlier stages had been won. For stage 7 it joins index 6 and
    /// adds the rewards of the first six stages; for stage 1 it adds none. The run is cleared
    /// first, so that nothing of an older one remains.
    /// </summary>
    private static void StartCampaign(int dungeon, int stage)
    {
        DungeonSessionSave run = DataManager.Save.DungeonSession;
        run.Clear();
        run.JoinStage(stage - 1);
        foreach (LootParams reward in DataManager.Base.Dungeon.GetDungeon(dungeon).Stages.Take(stage - 1).SelectMany(static row => row.Stage.RewardStage ?? []))
            run.AddLoot(reward);

        LevelStarter.Instance.StartLevel(GameMode.Normal, dungeon);
    }

    internal sealed class Driver(bool isQuick, bool falls) : Component
    {
        private readonly Bot bot = new(BotProfile.Careful with { ReadingSeconds = 1.6f }, 1);
        private float played;

        /// <summary>
        /// Time counts only while a battle exists, so loading does not use up the seconds until the
        /// fall.
        /// </summary>
        protected override void OnLateUpdate(float delta)
        {
            if (HeadlessGame.Battle is not { } battle)
                return;

            bot.Act(new Hands(Host.Current));
            played += delta;
            // The time is not set back, so once it has passed the hero's health goes to 0 in each
            // update, also after a revive; that leads on to the defeat.
            if (falls && played > SecondsUntilFall)
                battle.GetMainActor()?.HealthHandler?.SetHealth(0);
            // Repeated in each update, so that enemies of later waves fall too, as soon as they
            // are activated.
            if (isQuick)
                foreach (ActorBase enemy in battle.GetEnemySpawnHandler().Enemies.Where(static enemy => enemy.IsActivated))
                    enemy.HealthHandler?.SetHealth(0);
        }
    }
}
