/*
 * Plays the registered figures without a battle, to prove that their clips, attack moments and gun
 * positions fit what battles need. The static constructor registers the figures, and Names then
 * feeds one test case per figure. The first test picks the expected clips by the kind of figure
 * and runs its clips to their end, while the second puts the guns on the heroes and measures the
 * muzzle.
 */
using Game.Core;
using Game.Visuals;

namespace Game.Tests;

public sealed class FigureTests
{
    private static readonly string[] OfHeroes =
    [
        "idle/normal", "idle/fight", "run/normal", "run/fight", "jump/up", "jump/double", "jump/down", "jump/grounding",
        "climb/start", "climb/grounding", "die/1", "get_hit/1", "attack/normal", "blink",
    ];

    private static readonly string[] OfEnemies = ["idle", "move", "die", "attack/combo_1"];

    private static readonly string[] OfDrones = ["idle", "combo_1"];

    /// <summary>
    /// xUnit reads Names without creating an instance. An explicit static constructor runs before
    /// that first access, so the list is filled by then.
    /// </summary>
    static FigureTests() => App.Startup.AddFigures();

    public static TheoryData<string> Names => [.. Figures.Names];

    [Theory]
    [MemberData(nameof(Names))]
    public void Figures_have_all_clips_that_battles_play(string name)
    {
        using Host host = new(new HostOptions());
        Figure figure = Figures.Create(name);
        List<string> blows = [];
        // Subscribed before any clip plays, so the names of the clips that raise the attack moment
        // are collected during the loop below.
        figure.EventRaised += (entry, moment) =>
        {
            if (moment == "attack_tracking")
                blows.Add(entry.Name);
        };

        (string[] wanted, string? blow) =
            HeroFigure.Names.Contains(name) ? (OfHeroes, "attack/normal") :
            DroneFigures.All.Contains(name) ? (OfDrones, "combo_1") :
            PropFigures.All.Contains(name) ? (["idle"], null) :
            (OfEnemies, "attack/combo_1");

        // A figure in none of the three lists is held to the enemy clips, so a new kind of figure
        // needs its own case above.
        foreach (string clip in wanted)
            Assert.True(figure.Skeleton.Has(clip), $"{name} has no clip {clip}.");

        // Goes through the clips the figure really has, which can be more than the wanted ones.
        foreach (string clip in figure.Skeleton.Clips)
        {
            ClipEntry entry = figure.Play(1, clip);

            // 500 steps of 0.02 s give a clip ten seconds. The limit keeps a clip that never ends
            // from hanging the test.
            for (int i = 0; i < 500 && !entry.IsDone; i++)
                figure.Advance(0.02f);

            Assert.True(entry.Completions == 1, $"{clip} of {name} does not end.");
        }

        // A bone or clip that does not exist tells the log.
        Assert.DoesNotContain(host.Log.Lines, line => line.Level > LogLevel.Info);

        // Props have no blow and skip this. For the others the attack clip must have raised its
        // moment at least once.
        if (blow != null)
            Assert.Contains(blow, blows);
    }

    [Fact]
    public void Every_hero_holds_every_gun_by_its_grip_and_fires_from_its_muzzle()
    {
        using Host host = new(new HostOptions());

        foreach (string hero in HeroFigure.Names)
        {
            Figure figure = Figures.Create(hero);

            foreach (string gun in HeroFigure.GunNames)
            {
                // The same figure changes guns without being rebuilt, so a muzzle left over from
                // the gun before would be measured here too.
                figure.Wear(gun);
                BonePlace muzzle = figure.PlaceOf("muzzle", System.Numerics.Matrix3x2.Identity, 0.01f);

                Assert.InRange(muzzle.Position.X, 1, 1.7f);
                Assert.InRange(muzzle.Position.Y, 0.5f, 0.8f);
            }
        }
    }
}
