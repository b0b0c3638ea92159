/*
 * Plays one random run in a headless game, drawn from a single seed, and collects what goes wrong
 * as text in Problems. PlayRooms chooses a loadout, plays room after room and, at each door
 * passed, stores a copy of the save together with the hero's stats. Play opens these copies only
 * after the first game is disposed, resumes each in a game of its own and compares the stats.
 * Battle and Hero are static views of the current game, so the two phases must not overlap. The
 * checks for mortality and for the bare sheet come last, and only if the hero survived every room.
 */
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Play;

/// <summary>
/// A few rooms with a random hero, random items and random cards, with trial swaps, revives and resumes by chance. The hero must
/// enter each room with the stats that a resume there gives, must be mortal, and must be back at the bare sheet without cards and passives.
/// </summary>
public sealed class LoadoutRun(ulong seed, int rooms)
{
    private const double Timeout = 30;
    private const float SecondsUntilLift = 120;

    /// <summary>Longer than all shields and immunities in a row.</summary>
    private const double LongestProtection = 20;

    /// <summary>
    /// Loadout, swaps, cards and resumes all draw from this one source in a fixed order, so one
    /// more draw anywhere changes everything after it for the same seed.
    /// </summary>
    private readonly RandomSource dice = new(seed);
    private readonly Bot bot = new(BotProfile.Careful, seed);
    private readonly MemoryStorage storage = new();
    /// <summary>
    /// Filled by PassDoor during the run and read by CompareWithResume after it. Each entry needs
    /// its own copy of the storage, because the run goes on writing to the shared one.
    /// </summary>
    private readonly List<(MemoryStorage Saves, StatSheet Sheet, string Place)> doors = [];

    public List<string> Problems { get; } = [];

    /// <summary>How often each kind of event has happened.</summary>
    public Dictionary<string, int> Counts { get; } = [];

    private static BaseGameplayController Battle => HeadlessGame.Battle!;

    private static PlayerController Hero => (PlayerController)Battle.GetMainActor()!;

    public LoadoutRun Play()
    {
        // An exception from either phase becomes a problem that carries the seed. Problems found
        // earlier are kept, but doors not yet compared are skipped.
        try
        {
            using (HeadlessGame game = new(new HostOptions { Seed = seed, Storage = storage }))
                PlayRooms(game);

            doors.ForEach(door => CompareWithResume(door.Saves, door.Sheet, door.Place));
        }
        catch (Exception error)
        {
            Problems.Add($"seed {seed}: {error}");
        }

        return this;
    }

    /// <summary>Replaces what the player wears by one item for each slot.</summary>
    public static void Wear(Func<IReadOnlyList<EquipmentEntity>, EquipmentEntity> choose, Func<ERarity> rarity)
    {
        // The old items go first, so that nothing worn before adds to the stats. Rows are then
        // grouped by type, and both delegates are called once for each group.
        InventorySave inventory = DataManager.Save.Inventory;
        inventory.Saves.Clear();

        foreach (IGrouping<EEquipment, EquipmentEntity> slot in DataManager.Base.Equipment.Rows.GroupBy(static row => row.Type))
            inventory.AddEquipment(choose([.. slot]).Id, rarity(), level: 0).Equip();
    }

    /// <summary>Runs until every card has had its first step in the room that is being entered.</summary>
    private StatSheet EnterRoom(HeadlessGame game)
    {
        bool hasStarted = false;
        void Start() => hasStarted = true;

        // Listens before the first frame runs, since a start that came earlier would go unnoticed
        // and the loop would run into the timeout.
        Messenger.AddListener(EventKey.StageStart, Start);

        for (double end = RealTime.Now + Timeout; !hasStarted; game.Host.Frame())
        {
            if (RealTime.Now > end)
                throw new TimeoutException($"The stage did not start: {HeadlessGame.Describe()}");

            // The bot is not playing yet, so the boss introduction has to be answered here or the
            // stage would not go on to its start.
            if (PanelManager.Instance?.Top is UINewIntroBossPanel introduction)
                bot.Answer(introduction, game.Hands);
        }

        Messenger.RemoveListener(EventKey.StageStart, Start);
        // The played and the resumed sheet are both taken after the same three steps, which makes
        // them comparable.
        game.Host.Run(3 * TimeKeeper.Step);
        return new StatSheet(Hero.Stats);
    }

    private void PlayRooms(HeadlessGame game)
    {
        game.GoHome();
        ChooseLoadout();
        // The upper bound leaves enough stages for the run: with 50 stages and 3 rooms it is 47.
        game.StartRunAt(dice.Range(1, DataManager.Base.Dungeon.GetDungeon(0).Stages.Count - rooms));
        EnterRoom(game);
        SwapByChance(game);
        PickCards(dice.Range(0, 20));

        for (int room = 0; room < rooms; room++)
        {
            // A defeat leaves no living run to examine, so the final checks are skipped too.
            if (!PlayRoom(game))
                return;

            // Cards are picked before the door, so that the save copied there already contains
            // them.
            PickCards(dice.Range(0, 4));
            PassDoor(game);
        }

        // Must come before the bare sheet check, which strips the cards and passives whose effect
        // on mortality is tested here.
        CheckMortal(game);
        CheckBareSheet();
    }

    private void ChooseLoadout()
    {
        UserSave user = DataManager.Save.User;
        EHero hero = dice.Pick(EnumCollection.AllHeroes);
        user.UnlockHero(hero);
        user.SetPickHero(hero);
        HeadlessGame.SetHeroLevel(dice.Range(20, 90));
        // One is added because the upper bound is exclusive; without it the highest rarity would
        // never be drawn.
        Wear(rows => dice.Pick(rows), () => (ERarity)dice.Range((int)ERarity.Common, (int)ERarity.Ultimate + 1));
        DataManager.Save.Resources.SetResource(EResource.Gem, 500);
    }

    private void SwapByChance(HeadlessGame game)
    {
        TrialService trials = game.Host.Get<TrialService>();

        // A hero swap has a chance of 0.25 and a gun swap 0.75 × 0.33, also about 0.25, so roughly
        // half of the runs keep their own loadout.
        if (dice.Chance(0.25f))
        {
            EHero hero = dice.Pick([.. trials.LendableHeroes.Select(static record => record.Hero)]);
            Check(Battle.ChangeHero(hero, Hero.Position), $"the swap to {hero} failed");
            trials.TakeHero(hero);
            Count("hero swaps");
        }
        else if (dice.Chance(0.33f))
        {
            EquipmentEntity gun = dice.Pick([.. DataManager.Base.Equipment.Rows.Where(static row => row.Type == EEquipment.MainWeapon)]);
            Check(Battle.ChangeGun(gun), $"the swap to {gun.Id} failed");
            trials.TakeGun(gun, ERarity.Epic);
            Count("gun swaps");
        }

        game.Host.Run(0.4);
    }

    private void PickCards(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // The list is built anew for each pick, so a card that an earlier pick brought to its
            // highest level is no longer offered.
            BuffEntity card = dice.Pick([.. DataManager.Base.Buff.Rows.Where(static row => row.Point > 0 && !RunCards.Record!.IsMaxLevel(row))]);
            Messenger.Broadcast(EventKey.CastBuffToMainPlayer, card.Type);
        }

        // Saves once after all picks, even if there were none; PassDoor later flushes and copies
        // this state.
        Battle.GetSession().Save();
    }

    /// <summary>False when the run has ended.</summary>
    private bool PlayRoom(HeadlessGame game)
    {
        // Read before playing, because the run stops as soon as the battle's stage reaches the
        // next number: from stage 6 it plays until stage 7.
        int stage = Battle.Stage;
        void CountRevive() => Count("revives");
        // Other casts add 0, which still creates the entry, so a count of 0 shows that skills were
        // cast but none by the drone's button.
        void CountCast(ActorBase caster, int index, int limit, int skill) => Count("drone skills", caster is Drone && skill == Drone.ButtonSkill ? 1 : 0);

        // Health becomes 0 or 1 with a chance of 0.075 each, which brings deaths and revives into
        // runs that a careful bot might survive untouched.
        if (dice.Chance(0.15f))
            Hero.HealthHandler!.SetHealth(dice.Chance(0.5f) ? 0 : 1);

        Messenger.AddListener(EventKey.Action_Revive, CountRevive);
        Messenger.AddListener(EventKey.OnCastSkill, CountCast);
        // This and the lift are timers on the current map, so they have to be set again in each
        // room.
        PressSkillNowAndThen(game);
        LiftIfLost();
        RunReport report = game.Play(bot, lastStage: stage + 1);
        // Listeners left in place would count each event again in the next room.
        Messenger.RemoveListener(EventKey.Action_Revive, CountRevive);
        Messenger.RemoveListener(EventKey.OnCastSkill, CountCast);
        // A defeat is a valid outcome; every other end except reaching the next stage is a
        // problem.
        Check(report.End is ERunEnd.Stopped or ERunEnd.Lost, $"{DataManager.Save.User.HeroCurrent}: {report}");
        Check(report.WrongStats.Count == 0, string.Join(", ", report.WrongStats));
        Count(report.End == ERunEnd.Lost ? "defeats" : "rooms");
        return report.End == ERunEnd.Stopped;
    }

    /// <summary>The bot itself never uses the drone's skill.</summary>
    private void PressSkillNowAndThen(HeadlessGame game) => Battle.GetLevelBuilder().CurrentMap!.Every(dice.Range(1f, 4f), () =>
    {
        game.Host.Input.Press(Key.J);
        game.Host.Input.Release(Key.J);
    });

    /// <summary>Routes are planned for the starter's speed and jump; another hero may miss the same ledge for ever.</summary>
    private void LiftIfLost() => Battle.GetLevelBuilder().CurrentMap!.Every(SecondsUntilLift, () =>
    {
        // Before the room is clear nothing happens, and the timer tries again after another 120
        // seconds.
        if (!Battle.IsStageCleared)
            return;

        Hero.SetPosition(Battle.Portal!.Position);
        Count("lifts to a portal that the bot did not reach");
    });

    private void PassDoor(HeadlessGame game)
    {
        game.Host.RunUntil(() => !Battle.IsFinished, Timeout);
        game.Host.Frame();
        // The save is flushed and copied before the stage starts, so that a resume from the copy
        // enters the same room from the same point as the played run.
        DataManager.Save.Flush();
        MemoryStorage saves = storage.Copy();
        // The tuple is evaluated from left to right, so the description is made after the room was
        // entered.
        doors.Add((saves, EnterRoom(game), $"{Hero.Hero}, {HeadlessGame.Describe()}"));

        if (!dice.Chance(0.15f))
            return;

        game.Restart();
        game.Resume();
        // The restarted game has to enter the room again before the bot can play it; the sheet is
        // not needed, as the stored copy covers that comparison.
        EnterRoom(game);
        Count("resumes");
    }

    private void CompareWithResume(MemoryStorage saves, StatSheet played, string place)
    {
        using HeadlessGame game = new(new HostOptions { Seed = seed, Storage = saves });
        game.Resume();
        string[] differences = [.. played.Differences(EnterRoom(game))];
        Check(differences.Length == 0, $"played and resumed differ: {string.Join(", ", differences)}; {place}");
        Count("doors compared with a resume");
    }

    /// <summary>Pricks the hero in every step until it hurts. A room that is clear first proves nothing.</summary>
    private void CheckMortal(HeadlessGame game)
    {
        PlayerController hero = Hero;

        using (hero.Locks.Gun.Hold())
        {
            bool isHurt = false;
            // Hurts comes first in the condition because evaluating it is what deals the hit, once
            // for each check, until health falls, the room is clear or 20 seconds are over.
            game.Host.RunUntil(() => (isHurt = Hurts(hero)) || Battle.IsStageCleared, LongestProtection);
            Check(isHurt || Battle.IsStageCleared, $"{hero.Hero} is immortal: {HeadlessGame.Describe()}");

            if (isHurt)
                Count("heroes proved mortal");
        }
    }

    private static bool Hurts(PlayerController hero)
    {
        float before = hero.GetHealthPoint();
        // Each hit is a twentieth of the hero's Hp, 100 for 2000. Health is read straight
        // afterwards, so the hit must take effect within the call.
        hero.GetHit(new DamageSource(null, hero, hero.GetStatValue(StatKey.Hp) / 20, null), null);
        return hero.IsDead || hero.GetHealthPoint() < before;
    }

    private void CheckBareSheet()
    {
        PlayerController hero = Hero;
        (HeroGameplayDataModel model, IEquipmentHandler worn) = hero.Outfit!;
        // The expected sheet is built apart from the battle, from hero, level and star, and then
        // receives the worn items.
        IStatGroup bare = HeroFactory.GetHeroStat(model.Hero, model.HeroLevel, model.HeroStar);
        worn.Clone(bare);

        // Copied to an array first, because removing a buff may change the collection that is
        // being walked.
        foreach (EBuff buff in RunCards.Record!.BuffEquipped.Keys.Append(HeroPassives.Of(hero.Hero)).ToArray())
            hero.BuffHandler.Remove(buff);

        Battle.GetSession().Save();
        hero.PassiveEngine.RemovePassives();
        hero.StatusEngine.ClearAllStatuses();

        // Compares the stats that the bare sheet names, with a tolerance of 0.001 for rounding.
        foreach (StatKey key in bare.StatNames)
            Check(MathF.Abs(hero.GetStatValue(key) - bare.GetValue(key)) < 0.001f, $"{key} is {hero.GetStatValue(key)} without cards and passives, not {bare.GetValue(key)}");

        Count("bare sheets");
    }

    private void Count(string name, int amount = 1) => Counts[name] = Counts.GetValueOrDefault(name) + amount;

    private void Check(bool isGood, string problem)
    {
        if (!isGood)
            Problems.Add($"seed {seed}: {problem}");
    }
}
