using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Play;

namespace Game.Tests;

public sealed class DroneTests : IDisposable
{
    private readonly Arena arena = new();

    public static MatrixTheoryData<EDrone, bool, bool> DronesInCorners { get; } = new(Enum.GetValues<EDrone>(), [false, true], [false, true]);

    private Host Host => arena.Host;

    public void Dispose() => arena.Dispose();

    [Theory]
    [MemberData(nameof(DronesInCorners))]
    public void A_drone_deals_a_tenth_to_a_quarter_of_the_starter_guns_damage(EDrone item, bool isAtWall, bool isUnderCeiling)
    {
        if (isAtWall)
            arena.AddGround(-1.35f, 4, 2, 8);
        if (isUnderCeiling)
            arena.AddGround(0, 4, 20, 3);
        PlayerController hero = arena.AddWearer(ERarity.Common, $"{item}");
        Character enemy = arena.AddEnemy(x: 2.5f, health: 1e6f);

        float share = DamageTo(enemy, seconds: 20) / 20 / hero.GetStatValue(StatKey.Dmg);
        Assert.True(share is >= 0.1f and <= 0.25f, $"{item} deals {share:0.000}");
        Assert.True(Host.RunUntil(() => !DroneOf(hero).AttackHandler!.IsBusy, atMost: 1), "The attack never ended.");
    }

    /// <summary>Inside walls, closed doors and ice it could not fire.</summary>
    [Fact]
    public void A_drone_stays_in_no_wall_wherever_the_hero_stands() => Assert.Empty(MapFiles.Names.AsParallel().SelectMany(static name =>
    {
        MapLayout layout = MapFiles.Get(name);
        using EmptyRoom room = new(name);
        Character drone = Actors.Spawn(DroneTemplates.AddressOf(EDrone.Gatling), room.Hero.Position, new StatGroup());
        Messenger.Broadcast(EventKey.ChangePlayer, (ActorBase)room.Hero);

        List<string> buried = [];
        foreach (MapCell place in RouteGraph.Of(layout).ReachableFrom(layout.Start))
        {
            foreach (int side in (int[])[-1, 1])
            {
                room.Hero.SetPosition(layout.FootOf(place));
                room.Hero.SetLookDirection(side, 0);
                room.Host.Run(0.5);

                // On its way from the last place, it may still fly through something.
                if (!room.Host.RunUntil(() => Physics.At(drone.Position, Layers.Ground | Layers.Barrier) == null, atMost: 2))
                    buried.Add($"{name}: {drone.Position} beside {room.Hero.Position}");
            }
        }

        return buried;
    }));

    [Theory]
    [InlineData("Bazooka")]
    [InlineData("Gatling")]
    public void An_attack_skill_deals_a_burst_of_damage(string item)
    {
        Drone drone = DroneOf(arena.AddWearer(ERarity.Common, item));
        Character enemy = arena.AddEnemy(x: 4, health: 1e6f);
        int shots = 0;
        Messenger.AddListener(EventKey.PreFire, (_, bullet, _) => shots += bullet!.Object.TemplateId == "DroneShard" ? 1 : 0);
        Host.Run(1);

        drone.SkillEngine.CastSkill(Drone.ButtonSkill);
        Assert.InRange(DamageTo(enemy, seconds: 3.2), 250, 650);
        Assert.Equal(item == "Bazooka" ? 6 : 0, shots);
    }

    [Theory]
    [InlineData(ERarity.Rare, 1.5f, 20)]
    [InlineData(ERarity.Epic, 1.625f, 20)]
    [InlineData(ERarity.Legendary, 1.625f, 16)]
    public void The_speed_boost_follows_the_rarity_and_ends(ERarity rarity, float factor, float rest)
    {
        PlayerController hero = arena.AddWearer(rarity, "Speed");
        float rate = hero.GetStatValue(StatKey.FireRate);
        List<bool> overlay = [];
        Messenger.AddListener(EventKey.SpeedBoost, overlay.Add);

        DroneOf(hero).SkillEngine.CastSkill(Drone.ButtonSkill);
        Host.Run(4.8);
        Assert.Equal(rate * factor, hero.GetStatValue(StatKey.FireRate), 0.001f);
        Host.Run(0.4);
        Assert.Equal(rate, hero.GetStatValue(StatKey.FireRate));
        Assert.Equal([true, false], overlay);
        Assert.Equal(rest, DroneOf(hero).SkillEngine.GetSkill(Drone.ButtonSkill)!.GetCoolDown(), 0.001f);
    }

    [Fact]
    public void Hiding_a_drone_ends_its_skill_with_time_restored_and_the_whole_heal_given()
    {
        Drone clock = DroneOf(arena.AddWearer(ERarity.Common, "Time"));
        PlayerController hero = arena.AddWearer(ERarity.Common, "Heal");
        hero.HealthHandler!.SetHealth(hero.HealthHandler.GetMaxHP() / 2);
        Drone[] drones = [clock, DroneOf(hero)];

        Array.ForEach(drones, drone => drone.SkillEngine.CastSkill(Drone.ButtonSkill));
        Host.Run(1.5);
        Assert.Equal((0.4f, 0.6f), (GameTime.TIME_SCALE, MathF.Round(hero.HealPercent, 2)));

        Array.ForEach(drones, drone => drone.SetActive(false));
        Host.Run(1);
        Assert.Equal((1, 0.7f), (GameTime.TIME_SCALE, MathF.Round(hero.HealPercent, 2)));
    }

    [Fact]
    public void A_drone_follows_takes_copies_of_the_wearers_bonuses_and_goes_with_its_item()
    {
        PlayerController hero = arena.AddWearer(ERarity.UnCommon, "Gatling", "BoneNecklace");
        Drone drone = DroneOf(hero);
        Assert.Equal(2.2f, drone.GetStatValue(StatKey.DroneFireRate), 0.001f);
        Assert.Equal(1.1f, drone.GetStatValue(StatKey.Dmg) / drone.Stats.GetBaseValue(StatKey.Dmg), 0.001f);
        Assert.DoesNotContain(hero.Stats.GetModifiers(StatKey.DroneDmg), modifier => modifier.Source is BaseDronePassive);

        hero.SetPosition(new Vector2(20, 0));
        Host.Run(1.5);
        Assert.InRange(Vector2.Distance(drone.Position, hero.Position), 2, 3);

        hero.PassiveEngine.RemovePassives();
        Assert.False(drone.IsAlive);
    }

    [Fact]
    public void Bone_boots_shorten_the_cooldowns_of_a_drone_that_is_equipped_later()
    {
        PlayerController hero = arena.AddWearer(ERarity.Legendary, "BoneBoot");
        EquipmentHandler late = new(hero.Stats);
        late.EquipClone(EquipmentFactory.Instance.CreateEquipment("Bazooka", 0, ERarity.Common));
        late.EquipPassive(hero);
        IReadOnlyList<BaseSkill> skills = ((SkillEngine)DroneOf(hero).SkillEngine).AllSkills;
        Assert.All(skills, skill => Assert.Equal(0.7f, skill.GetCoolDown() / skill.GetCooldownStat().BaseValue, 0.001f));

        hero.PassiveEngine.RemovePassive(hero.PassiveEngine.Passives.OfType<BoneBootPassive>().Single());
        Assert.All(skills, skill => Assert.Equal(skill.GetCooldownStat().BaseValue, skill.GetCoolDown()));
    }

    [Fact]
    public void A_knife_whose_swing_is_cut_off_ends_its_attack_and_strikes_again()
    {
        Drone drone = DroneOf(arena.AddWearer(ERarity.Common, "Speed"));
        Character enemy = arena.AddEnemy(x: 2, health: 1e6f);
        int ends = 0;
        Messenger.AddListener(EventKey.OnAttack, _ => ends++);
        Assert.True(Host.RunUntil(() => drone.AttackHandler!.IsBusy, atMost: 3));

        drone.AnimationHandler!.ClearTracks();
        Assert.True(Host.RunUntil(() => ends == 1, atMost: 1.2));
        Assert.Equal(1e6f, enemy.GetHealthPoint());
        Assert.True(DamageTo(enemy, seconds: 2) > 0);
    }

    private static Drone DroneOf(ActorBase hero) => hero.PassiveEngine.Passives.OfType<BaseDronePassive>().Single().Drone!;

    private float DamageTo(Character enemy, double seconds)
    {
        float before = enemy.GetHealthPoint();
        Host.Run(seconds);
        return before - enemy.GetHealthPoint();
    }
}
