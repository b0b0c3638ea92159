/*
 * Checks things the hero collects or touches: coins, orbs, boss chests and point triggers, and
 * also the steps of a Feedback. Tests that need a room, enemies or a saved run use a Campaign, and
 * the others place what they need in an Arena. Effects take host time, so each test lets a fixed
 * time pass before it looks at the result.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using static Game.Tests.Flow.Campaign;

namespace Game.Tests.Flow;

public sealed class PickupTests
{
    [Fact]
    public void Coins_lie_in_the_room_until_it_is_clear_or_the_hero_comes_near()
    {
        using Campaign campaign = new();
        // With the gun locked, the hero's shots cannot clear the room before the first count.
        Hero.Locks.Gun.Hold();
        CollectableCoin.Drop(Hero.Position + new Vector2(0, 0.5f));
        CollectableCoin.Drop(Hero.Position + new Vector2(14, 1));
        campaign.Host.Run(2.5);
        // The coin half a unit from the hero has been collected, the one 14 units away still lies
        // there.
        Assert.Equal(1, Coins());

        campaign.ClearRoom();
        campaign.Host.Run(2);
        Assert.Equal(0, Coins());

        int Coins() => campaign.Host.Copies.CountInUse(CollectableCoin.Address);
    }

    [Fact]
    public void Health_orb_heals_a_share_of_the_maximum_on_arrival()
    {
        using Arena arena = new();
        HealthHandler health = arena.AddHero().HealthHandler!;
        // Starting at 1 leaves room for the whole heal. With a maximum of 200, a share of 0.25
        // gives 1 + 50 = 51.
        health.SetHealth(1);

        HealthOrb.Drop(0.25f, new Vector2(5, 3));
        arena.Host.Run(1.5);

        Assert.Equal(1 + health.GetMaxHP() / 4, health.GetHealth(), tolerance: 0.01);
    }

    [Fact]
    public void Orbs_call_back_once_when_they_arrive()
    {
        using Arena arena = new();
        SceneObject from = Scenes.Current.Add(new SceneObject());
        SceneObject target = Scenes.Current.Add(new SceneObject { LocalPosition = new Vector2(8, 0) });
        List<Vector2> arrivals = [];

        GameObjectSpawner.Get<ItemOrb>(ItemOrb.Address).SetUp(from, target, 1, orb => arrivals.Add(orb.Position));
        GameObjectSpawner.Get<CoinOrb>(CoinOrb.Address).SetUp(from, target, 1, orb => arrivals.Add(orb.Position));
        arena.Host.Run(1.2);
        // Neither orb may arrive within 1.2 seconds, but both must within 2.2. A second call from
        // either orb would raise the count below above 2.
        Assert.Empty(arrivals);

        arena.Host.Run(1);
        Assert.Equal(2, arrivals.Count(place => Vector2.Distance(place, target.Position) < 1));
    }

    [Theory]
    [InlineData(20, EChest.Silver)]
    [InlineData(25, null)]
    [InlineData(30, EChest.Golden)]
    public void Boss_behaviour_drops_a_chest_only_in_a_boss_stage(int stage, EChest? expected)
    {
        using Campaign campaign = new();
        // CurrentStage counts from zero, so stage 20 is stored as 19.
        Run.CurrentStage = stage - 1;
        Run.Save();

        // The behaviour is called directly with the hero as the dead character, so the stage alone
        // decides about the chest.
        new SpawnBossChestOnDead().OnDead(Hero);
        Assert.Equal(expected, Scenes.Current.FindAllBelow<BossChest>().SingleOrDefault()?.Type);
    }

    [Fact]
    public void Point_trigger_fires_once_and_only_for_the_main_actor()
    {
        using Campaign campaign = new();
        campaign.Host.Run(1);
        PointTrigger trigger = new();
        // The object is added inactive, and the test never activates it: that is left to Register.
        Scenes.Current.Add(new SceneObject { Layer = LayerId.Zone, IsActive = false, Components = [new BoxCollider(1, 2) { IsTrigger = true }, trigger] });
        int fired = 0;

        // The trigger is put where an enemy already stands, so the zero below shows that enemies
        // do not fire it. The hero then enters, leaves and enters again, which must count once.
        trigger.Register(Controller.GetEnemySpawnHandler().Enemies[0].Position, () => fired++);
        campaign.Host.Run(0.1);
        Assert.Equal(0, fired);

        Vector2 start = Hero.Position;
        foreach (Vector2 place in (Vector2[])[trigger.Position, start, trigger.Position])
        {
            Hero.SetPosition(place);
            campaign.Host.Run(0.1);
        }

        Assert.Equal(1, fired);
    }

    [Fact]
    public void Feedback_steps_animate_a_line_and_restore_a_figure_when_stopped()
    {
        using Arena arena = new();
        LineGraphic line = new();
        Figure figure = arena.AddEnemy().AnimationHandler!.Anim!;
        Curve rising = Curve.Straight((0, 0), (1, 1));
        Feedback feedback = new()
        {
            Steps =
            [
                new FxLineRendererWidth(line, 2, 1, rising),
                new FxLineRendererColor(line, 0.2f, Color.White, Color.Black),
                new FxManipulateShaderProperty(figure, Color.White, 1, rising),
            ],
        };
        Scenes.Current.Add(new SceneObject { Components = [line, feedback] });

        feedback.Play();
        // Halfway through the one-second steps the curve is at 0.5, so the width is 2 * 0.5 = 1
        // and the cover is about half opaque. The colour step lasts 0.2 seconds and has already
        // reached black.
        arena.Host.Run(0.5);
        Assert.Equal(1, line.Width, tolerance: 0.05);
        Assert.True(line.Tint == Color.Black && figure.Cover.A > 100);

        feedback.Stop();
        arena.Host.Run(0.1);
        Assert.Equal(0, figure.Cover.A);
    }
}
