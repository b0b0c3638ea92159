using System.Numerics;
using Content.Tables;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

public sealed class SetPieceTests : IDisposable
{
    /// <summary>The hero ignores hits that follow each other more closely.</summary>
    private const double BetweenHits = 0.9;

    private readonly Arena arena = new();

    private Host Host => arena.Host;

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData("AssassinArmor", ERarity.Rare, StatKey.DodgeRate, 0)]
    [InlineData("AssassinArmor", ERarity.Epic, StatKey.DodgeRate, 0.35f)]
    [InlineData("AssassinNecklace", ERarity.Ultimate, StatKey.HeadshotRate, 0.02f)]
    [InlineData("AssassinBoot", ERarity.Legendary, StatKey.SpeedMove, 0.52f)]
    [InlineData("BoneHelmet", ERarity.Epic, StatKey.HealMul, 0.03f)]
    [InlineData("PirateHelmet", ERarity.Legendary, StatKey.CoinMul, 0.2f)]
    public void A_stat_bonus_lasts_through_a_portal_and_goes_with_its_piece(string item, ERarity rarity, StatKey stat, float bonus)
    {
        PlayerController hero = arena.AddWearer(rarity, item);
        Host.Run(0.1);
        hero.SetActive(false);
        hero.SetActive(true);
        float worn = hero.GetStatValue(stat);

        hero.PassiveEngine.RemovePassives();
        Assert.Equal(bonus, worn - hero.GetStatValue(stat), 0.001f);
    }

    [Theory]
    [InlineData("HunterArmor", ERarity.Rare, ETag.EnemyFly, 1, 1)]
    [InlineData("HunterArmor", ERarity.Epic, ETag.EnemyFly, 1, 0.2f)]
    [InlineData("HunterArmor", ERarity.Legendary, ETag.EnemyGround, 1, 1)]
    [InlineData("SamuraiArmor", ERarity.Legendary, ETag.EnemyGround, 1, 0.3f)]
    [InlineData("SamuraiArmor", ERarity.Legendary, ETag.Boss, 1, 1)]
    [InlineData("HunterBoot", ERarity.Legendary, ETag.EnemyGround, 1, 0.75f)]
    [InlineData("HunterBoot", ERarity.Legendary, ETag.EnemyGround, -1, 1)]
    [InlineData("HunterBoot", ERarity.Legendary, ETag.EnemyGround, 4, 1)]
    public void Protection_applies_once_and_only_to_the_hits_it_names(string item, ERarity rarity, ETag attacker, float hitX, float share)
    {
        PlayerController hero = arena.AddWearer(rarity, item);
        Character enemy = Enemy(attacker);
        Host.Run(BetweenHits);

        Assert.Equal(100 * (1 - hero.GetStatValue(StatKey.ReduceDmg)) * share, Hit(enemy, hero, hitX).Value, 0.01f);
    }

    [Theory]
    [InlineData("PirateNecklace", ERarity.Legendary, ETag.EnemyGround, new[] { 120, 120 })]
    [InlineData("PirateNecklace", ERarity.Legendary, ETag.Elite, new[] { 100 })]
    [InlineData("SamuraiNecklace", ERarity.Epic, ETag.EnemyGround, new[] { 100, 100, 100, 100, 150, 100 })]
    [InlineData("SamuraiNecklace", ERarity.Legendary, ETag.Boss, new[] { 100, 100, 100, 175, 100 })]
    public void A_necklace_strengthens_the_hits_it_names(string item, ERarity rarity, ETag defender, int[] hits)
    {
        PlayerController hero = arena.AddWearer(rarity, item);
        Character enemy = Enemy(defender);

        Assert.Equal(hits, hits.Select(_ => (int)MathF.Round(Hit(hero, enemy).Value)).ToArray());
    }

    [Fact]
    public void The_hunter_necklace_makes_one_hit_critical_after_each_cooldown()
    {
        PlayerController hero = arena.AddWearer(ERarity.Legendary, "HunterNecklace");
        Character enemy = Enemy(ETag.EnemyGround);

        Assert.Equal([true, false, false, true], HitsEvery(0.7, count: 4, hero, enemy).Select(hit => hit.IsCrit));
    }

    [Fact]
    public void Bone_armour_makes_the_first_hits_of_each_stage_miss()
    {
        PlayerController hero = arena.AddWearer(ERarity.Legendary, "BoneArmor");
        Character enemy = Enemy(ETag.EnemyGround);

        Assert.Equal([EDamage.Missed, EDamage.Missed, EDamage.Normal], HitsEvery(BetweenHits, count: 3, enemy, hero).Select(hit => hit.DamageType));
        Messenger.Broadcast(EventKey.StageStart);
        Assert.Equal(EDamage.Missed, Hit(enemy, hero).DamageType);
    }

    [Theory]
    [InlineData("AssassinHelmet", ETag.EnemyGround, 7, 0.04f)]
    [InlineData("AssassinHelmet", ETag.EnemyGround, 6, 0)]
    [InlineData("AssassinHelmet", ETag.EnemyFly, 7, 0)]
    [InlineData("HunterHelmet", ETag.EnemyFly, 6, 0.08f)]
    public void A_helmet_heals_after_enough_kills_of_its_kind(string item, ETag kind, int kills, float healed)
    {
        PlayerController hero = Wounded(arena.AddWearer(ERarity.Legendary, item));
        for (int i = 0; i < kills; i++)
            Hit(hero, Enemy(kind, health: 1));

        Assert.Equal(0.5f + healed, hero.HealPercent, 0.005f);
    }

    [Fact]
    public void Samurai_pieces_heal_at_a_card_also_in_the_portal_and_at_an_angel()
    {
        PlayerController hero = Wounded(arena.AddWearer(ERarity.Epic, "SamuraiBoot", "SamuraiHelmet"));
        float bonus = hero.GetStatValue(StatKey.HealMul) - 1;
        hero.SetActive(false);
        Messenger.Broadcast(EventKey.PickBuffDone, EPickBuffType.Normal);
        hero.SetActive(true);

        foreach (ERoomType room in (ERoomType[])[ERoomType.Angel, ERoomType.Normal])
        {
            Messenger.Broadcast(EventKey.EnterRoom, room);
            Messenger.Broadcast(EventKey.StageStart);
        }

        Assert.Equal(0.5f + 0.04f + 0.15f + 2 * bonus, hero.HealPercent, 0.005f);
    }

    [Fact]
    public void Bonuses_of_a_stage_start_expire()
    {
        PlayerController pirate = arena.AddWearer(ERarity.Epic, "PirateArmor", "PirateBoot");
        PlayerController assassin = arena.AddWearer(ERarity.Epic, "AssassinBoot");
        float speed = assassin.GetStatValue(StatKey.SpeedMove);

        Assert.Equal([(true, true, true), (false, true, true), (false, false, true), (false, false, false)], [After(2.7), After(2.2), After(15), After(0.3)]);

        (bool Immune, bool Fast, bool Shielded) After(double seconds)
        {
            Host.Run(seconds);
            return (pirate.StatusEngine.HasStatus<ImmuneStatus>(), assassin.MoveHandler!.MoveSpeed > speed, pirate.HealthHandler!.GetArmor() > 0);
        }
    }

    [Theory]
    [InlineData("\tPirateBootPassive", "\t", "PirateBoot")]
    [InlineData("Passive\tBoneHelmet_Epic", "Passive\tNoSuchText", "BoneHelmet")]
    public void The_content_check_names_a_passive_line_without_passive_or_text(string right, string wrong, string item)
    {
        DatabaseManager tables = new();
        App.Startup.AddTables(tables);
        TableSource source = new(file => TableSource.Shipped.Read(file)?.Replace(right, wrong));
        TableProblem[] problems = [.. TableCheck.Run(tables, source, (_, address) => address != "Affix/NoSuchText"), .. PassiveCheck.Find(tables.Equipment)];

        Assert.Equal([item], problems.Where(problem => problem.Table == tables.Equipment.Files[0]).Select(problem => problem.Row).Distinct());
    }

    private static PlayerController Wounded(PlayerController hero)
    {
        hero.HealthHandler!.SetHealth(hero.HealthHandler.GetMaxHP() / 2);
        return hero;
    }

    /// <returns>The hit as it landed.</returns>
    private static DamageSource Hit(Character attacker, Character defender, float x = 0)
    {
        DamageSource? landed = null;
        defender.OnGetHit += (hit, _) => landed ??= hit;
        defender.GetHit(new DamageSource(attacker, defender, 100, attacker) { PosHit = defender.GetMidPos() + new Vector2(x, 0) }, attacker);
        return landed!;
    }

    private List<DamageSource> HitsEvery(double seconds, int count, Character attacker, Character defender)
    {
        List<DamageSource> hits = [];
        for (int i = 0; i < count; i++)
        {
            hits.Add(Hit(attacker, defender));
            Host.Run(seconds);
        }

        return hits;
    }

    private Character Enemy(ETag kind, float health = 1e6f)
    {
        Character enemy = arena.AddEnemy(x: 6, health);
        enemy.Tagger.AddTag(kind);
        return enemy;
    }
}
