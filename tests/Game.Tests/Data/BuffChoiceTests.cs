using Game.Data;

namespace Game.Tests;

public sealed class BuffChoiceTests : IDisposable
{
    private readonly SavedPlayer player = new(new MemoryStorage());
    private readonly DungeonBuffData held = new();

    public BuffChoiceTests() => player.Host.Get<DataFeatures>().RunningCards = () => held;

    [Fact]
    public void Choice_offers_only_cards_that_can_still_be_taken()
    {
        BuffTable cards = Cards(
            "AttackUp\t0\t2\tDmg;PercentAdd;0.1\t1\tNormal\t-1\t",
            "CritUp\t3\t1\t\t1\tNormal\t-1\t",
            "SpeedUp\t1\t1\t\t0\tNormal\t-1\t",
            "Berserk\t11\t1\t\t1\tNormal\t2\t",
            "Stress\t34\t1\t\t1\tNormal\t-1\tGrowUp",
            "Steady\t18\t1\t\t1\tNormal,None\t-1\t",
            "TripleJump\t28\t1\t\t1\tNormal\t-1\t",
            "Tanker\t38\t1\t\t1\tAngel\t-1\t");

        Assert.Equal(["AttackMiniUp", "AttackUp", "CritUp"], Names(cards.GetBuffs(3, EPickBuffType.Normal, EHero.JumpHero)));
        Assert.Equal(["AttackUp", "CritUp", "TripleJump"], Names(cards.GetBuffs(3, EPickBuffType.Normal, EHero.NormalHero)));
        Assert.Equal(["Heal", "Tanker"], Names(cards.GetBuffByType(2, EPickBuffType.Angel, EHero.NormalHero)));

        List<BuffEntity> angel = cards.GetBuffs(5, EPickBuffType.Angel, EHero.NormalHero);
        Assert.Equal((EBuff.Heal, 5, 5), (angel[0].Type, angel.Count, angel.Distinct().Count()));

        held.Buff(EBuff.CritUp, 1);
        held.Buff(EBuff.GrowUp, 1);
        player.Saves.Dungeon.CurrentDungeon = 2;
        DataManager.Save.Dungeon.Save();
        Assert.Equal(["AttackUp", "Berserk", "Stress", "TripleJump"], Names(cards.GetBuffs(4, EPickBuffType.Normal, EHero.NormalHero)));

        Assert.Equal(["AttackMiniUp", "Berserk"], Names(cards.GetBuffsTowerMode(
            2, EPickBuffType.Normal, EHero.JumpHero, [EBuff.AttackUp, EBuff.AttackUp, EBuff.CritUp, EBuff.Steady])));
    }

    /// <summary>Pairs that do nothing or harm, each beside the same card for somebody who has a use for it.</summary>
    [Theory]
    [InlineData(EBuff.SplitShoot, EHero.NormalHero, "Kunai", GameMode.Normal)]
    [InlineData(EBuff.DoubleShoot, EHero.NormalHero, "RailGun", GameMode.Normal)]
    [InlineData(EBuff.PiercingAmmo, EHero.NormalHero, "Shuriken", GameMode.Normal)]
    [InlineData(EBuff.TrackingBullet, EHero.NormalHero, "Boomerang", GameMode.Normal)]
    [InlineData(EBuff.AngelWhisper, EHero.AngelHero, "RifleGun", GameMode.Normal)]
    [InlineData(EBuff.BandAid, EHero.NormalHero, "RifleGun", GameMode.Tower)]
    [InlineData(EBuff.Treasure, EHero.NormalHero, "RifleGun", GameMode.TowerHall)]
    [InlineData(EBuff.AllIn, EHero.NormalHero, "RifleGun", GameMode.TowerHall)]
    [InlineData(EBuff.TimeSkip, EHero.NormalHero, "RifleGun", GameMode.Normal, ECardNeed.Drone)]
    [InlineData(EBuff.FieldMedic, EHero.NormalHero, "RifleGun", GameMode.Normal, ECardNeed.Healing)]
    [InlineData(EBuff.Steady, EHero.NormalHero, "RifleGun", GameMode.Normal, ECardNeed.CritDmg)]
    public void A_card_that_cannot_help_is_not_offered(EBuff card, EHero hero, string gun, GameMode mode, params ECardNeed[] lacks)
    {
        player.Saves.Dungeon.CurrentDungeon = 10;
        DataManager.Save.Dungeon.Save();
        BuffTable cards = DataManager.Base.Buff;

        Assert.DoesNotContain(cards.Require(card), cards.GetBuffs(cards.Size, EPickBuffType.Normal, new CardUser(hero, gun, mode) { Lacks = lacks }));
        Assert.Contains(cards.Require(card), cards.GetBuffs(cards.Size, EPickBuffType.Normal, EHero.NormalHero));
    }

    [Fact]
    public void Cards_are_drawn_by_their_weights()
    {
        BuffTable cards = Cards("AttackUp\t0\t1\t\t1\tNormal\t-1\t", "CritUp\t3\t1\t\t3\tNormal\t-1\t");

        int drawn = Enumerable.Range(0, 2000).Count(_ => cards.GetBuffs(1, EPickBuffType.Normal, EHero.NormalHero)[0].Type == EBuff.CritUp);

        Assert.InRange(drawn, 1400, 1600);
    }

    [Fact]
    public void Each_card_level_adds_the_changes_of_the_first_level_again()
    {
        BuffTable cards = Cards(
            "AttackUp\t0\t3\tDmg;PercentAdd;0.1|Dmg;5|Hp;1\t1\tNormal\t-1\t",
            "CritUp\t3\t3\tDmg;much\t1\tNormal\t-1\t",
            "AttackUp\t9\t1\t\t1\tAngel\t-1\t");

        GroupModifier third = new(), again = new();
        BuffEntity card = cards.Get(EBuff.AttackUp)!;
        card.LevelCard[2].Add(third);
        card.LevelCard[2].Add(again);

        Assert.Equal((0.3f, 3), (third.GetModifier(StatKey.Dmg).Value, third.GetModifier(StatKey.Hp).Value));
        Assert.NotSame(third.GetModifier(StatKey.Dmg), again.GetModifier(StatKey.Dmg));
        Assert.Empty(cards.Get(EBuff.CritUp)!.LevelCard);
        Assert.Equal((card, null), (cards.Get(0, EPickBuffType.Normal), cards.Get(9, EPickBuffType.Angel)));
    }

    [Fact]
    public void Card_with_countless_levels_is_left_out()
    {
        BuffTable cards = Cards("AttackUp\t0\t2147483647\tDmg;1\t1\tNormal\t-1\t", "CritUp\t3\t3\tDmg;1\t1\tNormal\t-1\t");

        Assert.Null(cards.Get(EBuff.AttackUp));
        Assert.NotNull(cards.Get(EBuff.CritUp));
    }

    [Fact]
    public void Random_card_is_none_of_the_exceptions()
    {
        BuffTable cards = Cards("AttackUp\t0\t1\t\t1\tNormal\t-1\t", "CritUp\t3\t1\t\t1\tNormal\t-1\t");

        Assert.Equal(EBuff.CritUp, cards.GetBuffRandom([EBuff.AttackUp, EBuff.Heal, EBuff.AttackMiniUp])?.Type);
        Assert.Null(cards.GetBuffRandom([.. cards.Rows.Select(card => card.Type)]));
    }

    [Fact]
    public void A_copy_of_the_run_has_its_own_list_of_the_same_cards()
    {
        DungeonBuffData run = new() { IsJoin = false, DungeonId = 2, StageId = 5, Save = static () => { } };
        run.Buff(EBuff.AttackUp, 1);
        DungeonSaveSO copy = new();
        copy.Data.Buff(EBuff.CritUp, 1);
        copy.Apply(run);
        run.Buff(EBuff.AttackUp, 3);
        run.RemoveBuff(EBuff.AttackUp);

        Assert.Equal((true, 2, 5, run.Save), (copy.Data.IsJoin, copy.Data.DungeonId, copy.Data.StageId, copy.Data.Save));
        Assert.Equal([(EBuff.AttackUp, 2)], copy.GetData().Select(static card => (card.Key, card.Value.Level)));
    }

    public void Dispose() => player.Dispose();

    private static IEnumerable<string> Names(List<BuffEntity> cards) => cards.Select(card => card.Type.ToString()).Order();

    private static BuffTable Cards(params string[] rows)
    {
        DatabaseManager tables = new();
        tables.Add<EquipmentTable>();
        tables.Add<BuffTable>();
        IEnumerable<string> cells = rows
            .Append("Heal\t41\t1\tHp;0.4\t1\tAngel\t-1\t")
            .Append("AttackMiniUp\t63\t9\tDmg;1\t0\tNormal\t-1\t")
            .Select(row => row + "\tBaseStat\ticon");
        tables.LoadDatabase(new TableSource(name => name != "Buff" ? null : string.Join('\n', cells.Prepend(
            "Type\tId\tMaxLevel\tBaseBuff\tPoint\tPickType2\tDungeonUnlock\tBuffCondition\tClassify\tIcon"))));
        return tables.Buff;
    }
}
