using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

/// <summary>What is special about the fights of Amber Gulch, and what a world brings along.</summary>
public sealed class World2Tests : IDisposable
{
    private readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData(0, true)]
    [InlineData(3, false)]
    public void Jugbelly_rolls_over_the_floor_and_under_a_ledge(float height, bool hurts)
    {
        StandOnOrUnderLedge(height);
        Character boss = duel.Cast("Enemy2001", skill: 1);
        float usual = boss.GetStatValue(StatKey.Dmg);

        duel.RunUntil(() => !boss.SkillEngine.IsBusy);

        Assert.Equal(hurts, duel.Hits.Count > 0);
        Assert.Equal(usual, boss.GetStatValue(StatKey.Dmg));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_boulder_lands_on_the_storey_of_the_hero_and_bursts_into_seven(float height)
    {
        StandOnOrUnderLedge(height);
        duel.Cast("Enemy2003", skill: 0);

        duel.RunUntil(() => duel.InUse(LandingMark.Address).Count == 1);
        Assert.Equal(height, duel.InUse(LandingMark.Address)[0].Position.Y, 0.1f);
        duel.Hero.SetPosition(new Vector2(-9, 0));

        duel.RunUntil(() => duel.InUse(World2Shots.Boulder).Count == 0);
        Assert.Equal(7, duel.InUse("World2Shot/Shard").Count);
    }

    [Fact]
    public void The_bloom_comes_back_from_the_wall()
    {
        duel.Arena.AddGround(-4, 5, 1, 10);
        Character boss = duel.Cast("Enemy2002", skill: 1);
        duel.RunUntil(() => duel.InUse(World2Shots.Bloom).Count == 1);
        SceneObject bloom = duel.InUse(World2Shots.Bloom)[0];
        duel.Hero.SetPosition(new Vector2(9, 0));

        duel.RunUntil(() => bloom.Position.X < -2.5f);
        duel.RunUntil(() => Vector2.Distance(bloom.Position, boss.GetMidPos()) < 1.5f, seconds: 3);
    }

    [Fact]
    public void Saguarra_answers_steady_fire_with_one_volley_in_four_seconds()
    {
        int needles = 0;
        duel.Hero.Locks.Damage.Hold();
        Character boss = duel.Spawn("Enemy2002", 6);
        boss.BehaviourTree!.IsOn = false;

        for (int shot = 0; shot < 30; shot++)
        {
            boss.GetHit(new DamageSource(duel.Hero, boss, 1, duel.Hero), duel.Hero);
            duel.Host.Run(0.2);
            needles = Math.Max(needles, duel.InUse(World2Shots.WeaponNeedle).Count);
        }

        Assert.Equal(8, needles);
    }

    [Fact]
    public void A_world_has_its_own_pictures_hazards_and_theme()
    {
        SceneObject thorns = duel.Host.Templates.Create(RoomObject.AddressOf(ERoomObject.Urchin, world: 2));
        Scenes.Current.Add(thorns);
        duel.RunUntil(() => duel.Hits.Count > 0);

        Assert.Equal(new ValueConfigSearch("[Urchin]Dmg_World2").FloatValue, duel.Hits[0].Damage.Value);
        Assert.Equal(["world2"], thorns.FindBelow<Figure>()!.Skeleton.PictureGroups);
        Assert.Contains("world2", EnemyPictures.GroupsOf(DataManager.Base.Dungeon.GetDungeon(1)));
        Assert.Equal("Music/World2", Assert.Single(new SoundData().GameThemesOf(2).Except(new SoundData().GameThemesOf(3))).Name);
    }

    private void StandOnOrUnderLedge(float height)
    {
        duel.Arena.AddGround(0, 2.8f, 4, 0.4f, isPlatform: true);
        duel.Hero.SetPosition(new Vector2(0, height));
    }
}
