/*
 * Fights several kinds of battle with a bot and looks for parts of the display that cover each
 * other, the hero or the damage numbers. Start brings the game into the battle, then FindOverlaps
 * lets the bot act frame by frame and asks Overlaps for the names of whatever collides at that
 * moment. Each name has a counter that returns to zero when the collision ends, and only a counter
 * above Moment is reported. Areas from the world and from the display are compared in the same
 * screen coordinates.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;
using Play;

namespace Game.Tests.Flow;

/// <summary>Where the parts of the battle's display lie while a bot fights.</summary>
public sealed class DisplayTests
{
    private const double Seconds = 25;

    /// <summary>Parts that pass each other, or fade out before somebody, may overlap for so many steps.</summary>
    private const int Moment = 15;

    /// <summary>
    /// Half the width and height of a number in world units. Each number is taken as 0.8 by 0.4,
    /// however many digits it has.
    /// </summary>
    private static readonly Vector2 HalfNumber = new(0.4f, 0.2f);
    /// <summary>
    /// The addresses under which the copies of the numbers are looked up, one for each kind of
    /// damage.
    /// </summary>
    private static readonly string[] Numbers = [.. Enum.GetNames<EDamage>().Select(static kind => $"Number_{kind}")];

    [Theory]
    [InlineData("waves")]
    [InlineData("boss")]
    [InlineData("two bosses")]
    [InlineData("gold")]
    [InlineData("tower")]
    [InlineData("guild")]
    [InlineData("raid")]
    public void Every_part_of_the_display_has_its_own_place(string battle)
    {
        // One wide, one nearly square and one very wide window. The window's size goes in front of
        // each overlap, so a failure names it.
        foreach (Vector2 window in new Vector2[] { new(1280, 720), new(1024, 768), new(2560, 1080) })
            Assert.Empty(FindOverlaps(battle, window).Select(overlap => $"{window.X}x{window.Y}: {overlap}"));
    }

    private static SortedSet<string> FindOverlaps(string battle, Vector2 window)
    {
        using HeadlessGame game = new(new HostOptions());
        game.Host.Window.Resize(window);
        game.Host.Get<Localization>().Choose("de");
        Start(game, battle);

        Bot bot = new(BotProfile.Good, seed: 1);
        Dictionary<string, int> steps = [];
        SortedSet<string> found = [];
        // The end is fixed once at the start. The frame runs in the loop's last part, so a
        // continue below still moves the game on.
        for (double end = RealTime.Now + Seconds; RealTime.Now < end; game.Host.Frame())
        {
            bot.Act(game.Hands);
            // Without a hero, or with another panel on top, nothing is measured and the counters
            // stay as they are. The bot has already acted and can answer that panel.
            if (HeadlessGame.Battle?.GetMainActor() is not { } hero || PanelManager.Instance?.Top is not GameUIPanel display)
                continue;

            // Refilled in each measured step, so that the hero's death does not cut the battle
            // short.
            hero.HealthHandler!.RestoreHealth();
            HashSet<string> now = [.. Overlaps(game.Host, hero, display)];
            // Known names are included so that an overlap which has ended is set back to zero. The
            // array is a copy, because the loop adds names to the dictionary.
            foreach (string overlap in now.Concat(steps.Keys).ToArray())
            {
                steps[overlap] = now.Contains(overlap) ? steps.GetValueOrDefault(overlap) + 1 : 0;
                if (steps[overlap] > Moment)
                    found.Add(overlap);
            }
        }

        game.Hands.LetGo();
        return found;
    }

    private static void Start(HeadlessGame game, string battle)
    {
        // Campaign battles start directly at a stage counted from 1, while the tower, guild and
        // raid are entered from home.
        switch (battle)
        {
            case "waves":
                game.StartRunAt(7);
                break;
            case "boss":
                game.StartRunAt(10);
                break;
            case "two bosses":
                game.StartRunAt(20, dungeon: 2);
                break;
            case "gold":
                EventRuns.Start(game, EDungeonEvent.Gold, level: 1);
                break;
            case "tower":
                game.GoHome();
                TowerRuns.Start(game, floor: 9);
                break;
            case "guild":
                game.GoHome();
                GuildRuns.Open(game.Host, guildEvent: 0, GuildRuns.BossStage);
                break;
            // Takes "raid" and any other name without a case of its own.
            default:
                game.GoHome();
                game.StartRaid(new Bot(BotProfile.Good, seed: 1));
                break;
        }
    }

    /// <summary>
    /// Names the collisions of this moment: first between two parts, then between a part and the
    /// hero or a number.
    /// </summary>
    private static IEnumerable<string> Overlaps(Host host, ActorBase hero, GameUIPanel display)
    {
        (string Name, Bounds Area, bool IsFaint)[] parts = [.. Parts(display)];
        for (int i = 0; i < parts.Length; i++)
        {
            // Only later parts are compared, so each pair is named once and no part is held
            // against itself.
            foreach ((string name, Bounds area, _) in parts[(i + 1)..].Where(other => other.Area.Overlaps(parts[i].Area)))
                yield return $"{parts[i].Name} and {name}";
        }

        // The list is handed to each lookup in turn and gathers the numbers of all kinds.
        List<SceneObject> numbers = [];
        foreach (string address in Numbers)
            host.Copies.FindInUse(address, numbers);
        (string Name, Bounds Area)[] actors =
        [
            ("the hero", OnScreen(hero.GetMidPos(), new Vector2(0.3f, 0.8f))),
            .. numbers.Select(static number => ("a number", OnScreen(number.Position, HalfNumber))),
        ];
        // A part that has turned faint may cover the hero or a number, but it still counted in the
        // comparison of parts above.
        foreach ((string name, Bounds area, _) in parts.Where(static part => !part.IsFaint))
        {
            foreach ((string actor, Bounds place) in actors.Where(actor => actor.Area.Overlaps(area)))
                yield return $"{name} over {actor}";
        }
    }

    /// <summary>What is written or drawn around the fight, each by the widget that has a place of its own.</summary>
    private static IEnumerable<(string Name, Bounds Area, bool IsFaint)> Parts(GameUIPanel display) =>
        from panel in PanelManager.Instance!.Panels.Where(static panel => panel.IsOpen).Append(display).Distinct()
        from widget in panel.FindAllBelow<Widget>()
        where widget is Label { ShownText: not "" } or Image or Plate or BossHealthBarPlaceHolder { Children.Count: > 0 }
        where widget.IsSeen && widget.FindAbove<InputController>() == null && widget.FindAbove<TargetAim>() == null
        let part = PartOf(widget)
        where part.Size.X < Screens.Current.Size.X / 2
        group widget by part into drawn
        select (drawn.Key.GetType().Name, ScreenCheck.AreaOf(drawn.Key), drawn.Any(static widget => widget.FindAbove<SeeThrough>() is { IsFaint: true }));

    /// <summary>
    /// Climbs to the outermost widget below a panel or overlay. A label on a plate thus belongs to
    /// the plate, and the two are not reported as overlapping each other.
    /// </summary>
    private static Widget PartOf(Widget widget)
    {
        while (widget.Outer is { } outer and not Overlay and not Panel)
            widget = outer;
        return widget;
    }

    /// <summary>
    /// Turns a box in the world into its area on the screen by converting two opposite corners. Min
    /// and Max put them in order again where the conversion turns an axis round.
    /// </summary>
    private static Bounds OnScreen(Vector2 middle, Vector2 half)
    {
        Vector2 one = Screens.Current.FromWindow(Camera.Main.ToWindow(middle - half));
        Vector2 other = Screens.Current.FromWindow(Camera.Main.ToWindow(middle + half));
        return new Bounds(Vector2.Min(one, other), Vector2.Max(one, other));
    }
}
