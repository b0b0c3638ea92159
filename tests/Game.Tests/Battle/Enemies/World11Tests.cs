/*
 * Checks the thorns, flower, jewels, whirlwinds and paired blows of three bosses, and the rush of
 * a lesser enemy. The thorn tests first call Plant, which turns a row of text into a room with
 * roots, because the boss raises thorns from roots. Then a skill is cast and the test follows the
 * scene through Thorns, Flower or InUse while the duel's time runs. Plant has to come before the
 * cast.
 */
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

/// <summary>What the enemies and bosses of the Starless Throne do. <see cref="SkillTrialTests"/> interrupts their attacks.</summary>
public sealed class World11Tests : IDisposable
{
    private const string Jewel = "ThroneShot/Jewel";

    private readonly Duel duel = new();

    /// <summary>
    /// Searched anew at each access and null while no flower stands, so a test that needs the
    /// flower later keeps its own reference.
    /// </summary>
    private static Enemy11003_Flower? Flower => Scenes.Find<Enemy11003_Flower>();

    private List<SceneObject> Thorns => duel.InUse(Enemy11003_Thorn.Address);

    public void Dispose() => duel.Dispose();

    [Fact]
    public void Four_roots_each_raise_a_thorn_that_hurts_only_after_its_warning()
    {
        // Six roots are planted, but one cast uses only four of them.
        Plant("R.R.RR.R.R.");
        duel.Cast("Enemy11003", skill: 0, x: 8);
        duel.RunUntil(() => Thorns.Count > 0);
        duel.Host.Run(0.8);
        Assert.Empty(duel.Hits);

        HashSet<int> roots = [];
        // A count is never below zero, so this runs the full four seconds. The condition serves to
        // visit each frame's thorns, and the set keeps each rounded x once.
        duel.Host.RunUntil(() => Thorns.Count(thorn => roots.Add((int)MathF.Round(thorn.Position.X))) < 0, atMost: 4);

        Assert.Equal(4, roots.Count);
        Assert.NotEmpty(duel.Hits);
        Assert.Empty(Thorns);
    }

    /// <summary>
    /// The rows put the root right under the hero, five cells to his right, and at the far left end
    /// of a long floor.
    /// </summary>
    [Theory]
    [InlineData(".R.")]
    [InlineData("..........R")]
    [InlineData("R..............................")]
    public void A_thorn_reaches_a_hero_who_stays(string floor)
    {
        Plant(floor);

        duel.Finish(duel.Cast("Enemy11003", skill: 0, x: 8));

        Assert.Single(duel.Hits);
    }

    [Fact]
    public void There_are_never_more_thorns_than_roots_and_they_go_with_their_caster()
    {
        Plant("R.........R");
        Character boss = duel.Cast("Enemy11003", skill: 0, x: 8);
        duel.RunUntil(() => Thorns.Count == 2);
        // Time for further thorns to appear: with two roots the number must stay at two, although
        // the same skill raises four when there are roots enough.
        duel.Host.Run(0.5);
        Assert.Equal(2, Thorns.Count);

        duel.Kill(boss);
        duel.Host.Run(0.05);

        Assert.Empty(Thorns);
        Assert.Empty(duel.InUse(AimLine.Address));
    }

    [Fact]
    public void Without_roots_the_blow_is_given_up()
    {
        // The cast reports the lack of roots, and this text marks that report as expected. Finish
        // then shows that the cast still comes to an end.
        duel.Host.AllowMistake("needs a room with roots");

        duel.Finish(duel.Cast("Enemy11003", skill: 0));

        Assert.Empty(Thorns);
    }

    [Fact]
    public void The_flower_cannot_be_hit_and_its_shot_is_answered_by_a_thorn()
    {
        Plant("R..........");
        Character boss = duel.Cast("Enemy11003", skill: 2, x: 8);
        duel.RunUntil(() => Flower != null);
        Character flower = Flower!;
        Assert.False(flower.CanFocusOn || flower.GetHit(new DamageSource(duel.Hero, flower, 1e9f, duel.Hero), duel.Hero));

        duel.RunUntil(() => duel.Hits.Count == 2, seconds: 3);

        // The order matters: the flower's own shot lands first, and the thorn that answers it
        // counts as a hit by the boss.
        Assert.Equal([flower, boss], duel.Hits.Select(hit => hit.Attacker));
        duel.RunUntil(() => Flower == null, seconds: 2);
    }

    /// <summary>
    /// Without a flower the boss is merely spawned and no thorn answers. With one, 2.9 seconds lie
    /// inside the limit of three and 3.05 outside it.
    /// </summary>
    [Theory]
    [InlineData(null, 0)]
    [InlineData(2.9, 1)]
    [InlineData(3.05, 0)]
    public void Hits_of_objects_are_answered_only_within_three_seconds_of_a_flower(double? secondsAfterFlower, int thorns)
    {
        Plant("R..........");
        Character turret = Scenes.Current.Add(Turret.Create(world: 1)).Get<Character>();
        if (secondsAfterFlower is { } seconds)
        {
            duel.Cast("Enemy11003", skill: 2, x: 8);
            duel.RunUntil(() => Flower != null);
            // The lock keeps the flower's own shot from hurting the hero during the wait. It is
            // released before the turret's hit, which must be the only one recorded.
            using (duel.Hero.Locks.Damage.Hold())
                duel.Host.Run(seconds);
        }
        else
        {
            duel.Spawn("Enemy11003", 8);
        }

        duel.Hero.GetHit(new DamageSource(turret, duel.Hero, 1, null), null);

        Assert.Single(duel.Hits);
        Assert.Equal(thorns, Thorns.Count);
    }

    [Fact]
    public void Three_rings_spin_at_their_radii_and_those_that_still_spin_go_with_their_caster()
    {
        duel.Hero.Locks.Damage.Hold();
        Character boss = duel.Cast("Enemy11002", skill: 0);
        duel.RunUntil(() => duel.InUse(Jewel).Count == 24);
        Assert.Equal([(1.5f, 6), (2.5f, 8), (3.5f, 10)], duel.InUse(Jewel).CountBy(Radius).Select(ring => (ring.Key, ring.Value)).Order());

        duel.Host.Run(0.7);
        duel.Kill(boss);
        duel.Host.Run(0.05);

        // Of 6 + 8 + 10 jewels, six have already left their ring after 0.7 seconds and survive the
        // boss. The other 18 still spin and go with it.
        Assert.Equal(6, duel.InUse(Jewel).Count(jewel => Radius(jewel) > 1.5f));
        Assert.Equal(6, duel.InUse(Jewel).Count);

        // Measured from the parent, which the rings circle, and rounded to one decimal so that
        // equal radii fall under one key.
        static float Radius(SceneObject jewel) => MathF.Round(jewel.LocalPosition.Length(), 1);
    }

    [Fact]
    public void A_whirlwind_under_the_hero_gathers_for_a_second_and_then_hits_at_intervals()
    {
        duel.Cast("Enemy11002", skill: 1, x: 12);
        duel.RunUntil(() => duel.InUse(Whirlwind.Address).Count == 3);
        // The hero stands at the origin, so this is the whirlwind under him.
        Assert.Contains(duel.InUse(Whirlwind.Address), wind => wind.Position.Length() < 0.1f);
        duel.Host.Run(0.9);
        Assert.Empty(duel.Hits);

        duel.RunUntil(() => duel.InUse(Whirlwind.Address).Count == 0, seconds: 4.2);

        Assert.InRange(duel.Hits.Count, 3, 10);
    }

    [Theory]
    [InlineData(4, "BossObject/HeraldBoulder", "BossObject/HeraldWheel")]
    [InlineData(5, "BossObject/HeraldDrop", BossObjects.Line)]
    public void The_herald_calls_two_blows_at_once(int skill, string first, string second)
    {
        duel.Hero.Locks.Damage.Hold();
        Character boss = duel.Cast("Enemy11001", skill, x: 8);

        // Both addresses must be in use in the same frame. Two blows one after the other would not
        // end this wait.
        duel.RunUntil(() => duel.InUse(first).Count > 0 && duel.InUse(second).Count > 0);
        duel.Finish(boss);
    }

    [Fact]
    public void A_hollowhelm_leaps_back_to_where_its_rush_began()
    {
        duel.Hero.Locks.Damage.Hold();
        Character helm = duel.SpawnStanding("Enemy11021", 5);

        // Having started at 5, the enemy is past the hero here, so ending near 5 again takes a
        // real way back.
        duel.RunUntil(() => helm.Position.X < 0);
        duel.Finish(helm);

        Assert.Equal(5, helm.Position.X, tolerance: 0.5f);
    }

    /// <summary>
    /// Puts a solid row of equal length under the given one: ".R." becomes ".R." above "###".
    /// </summary>
    private static MapLayout Floor(string row) => MapReader.Read("Test", $"{row}\n{new string('#', row.Length)}");

    /// <summary>The middle cell of the row is the hero's.</summary>
    private static void Plant(string row) => Scenes.Current.Add(Enemy11003_TangledRootPack.Create(Floor(row)));
}
