/*
 * Compares what the host holds before and after a run of scene changes, to show what scenes leave
 * behind. While the number in the address is above the changes made so far, Build adds a Passage,
 * which uses listeners, badges, assets and copies a little and then opens the scene "Viewer". The
 * count and the earlier result are kept in the page object, so a run needs the same object to be
 * built each time. After the last change Build shows live columns and logs whether Count still
 * gives the same text.
 */
using System.Numerics;
using System.Text;
using Engine;
using Game.Core;
using Game.UI;

namespace Viewer;

/// <summary>
/// What lives in the host, live: numbers that grow with every change of the scene are leaks. "Console/10" changes the
/// scene ten times first.
/// </summary>
internal sealed class ConsolePage : Page
{
    private readonly StringBuilder text = new();
    private FpsCounter? pictures;
    private string before = "";
    private int changes;

    public override string Address => "Console";

    public override string Shows => "services, listeners, reusable copies and loaded assets, live; Console/10 after ten scene changes";

    public override void Build(SceneObject root, string address)
    {
        // Read before the step below can fill the field, so that the build that takes the first
        // count doesn't compare it with itself. With Console/1 the second build takes the count,
        // shows the columns and logs nothing.
        bool isFirst = before == "";

        // The second scene is the one to compare with: only then all that is made once is there.
        if (changes == 1)
            before = Count();

        if (int.TryParse(RestOf(address), out int wanted) && changes < wanted)
        {
            changes++;
            root.Add(new Passage());
            return;
        }

        pictures = root.Add(new FpsCounter());
        Canvas canvas = root.Add(PanelManager.CreateCanvas());
        canvas.Add(new Fill(Color.Hex("221A43")));
        canvas.Add(new Row
        {
            Anchor = Anchor.Fill,
            Padding = 40,
            Spacing = 60,
            Align = Align.Start,
            Children = [Column(Services), Column(Listeners), Column(Copies), Column(Assets), Column(Totals)],
        });

        if (!isFirst)
            Logger.Log(before == Count() ? $"The same after {changes} scene changes." : $"Not the same after {changes} scene changes:\n{before}\n{Count()}");
    }

    /// <summary>
    /// The columns share one builder: each clears it, writes, and copies the result into a string
    /// of its own. This works as long as no column is asked for its text while another is being
    /// written.
    /// </summary>
    private Label Column(Action write) => new()
    {
        Style = TextStyle.Small,
        TextAlign = new Vector2(0, 1),
        Text = () =>
        {
            text.Clear();
            write();
            return $"{text}";
        },
    };

    private void Services()
    {
        text.Append("SERVICES\n");
        foreach (IService service in Host.Current.Get<Architecture>().Services)
            text.Append(service.GetType().Name).Append('\n');
    }

    private void Listeners()
    {
        text.Append("LISTENERS\n");
        foreach ((string name, int count) in Messenger.Listeners)
            text.Append($"{name}  {count}\n");
    }

    private void Copies()
    {
        CopyPool copies = Host.Current.Copies;
        text.Append("COPIES in use, free\n");
        foreach (string address in copies.Addresses)
            text.Append($"{address}  {copies.CountInUse(address)}, {copies.CountFree(address)}\n");
    }

    private void Assets()
    {
        text.Append("LOADED ASSETS\n");
        foreach ((string address, int count) in Host.Current.Get<AssetCatalogue>().Loaded)
            text.Append($"{address}  {count}\n");
    }

    private void Totals()
    {
        text.Append("TOTALS\n").Append(Count());
        text.Append($"\nafter {changes} scene changes\n");
        // Passing false reads the memory without forcing a collection, so the figure goes up and
        // down by itself. That makes it useless for the comparison, and Count leaves it out.
        text.Append($"{GC.GetTotalMemory(false) / 1_000_000} MB, {pictures?.FramesPerSecond} pictures a second");
    }

    private static string Count()
    {
        CopyPool copies = Host.Current.Copies;
        return $"""
            objects that last  {Scenes.Lasting.FindAllBelow<SceneObject>(withInactive: true).Count}
            listeners  {Messenger.Listeners.Sum(one => one.Listeners)}
            copies in use  {copies.Addresses.Sum(copies.CountInUse)}
            loaded assets  {Host.Current.Get<AssetCatalogue>().Loaded.Count}
            badges  {NotifyManager.Instance.Count}
            """;
    }

    /// <summary>Uses everything a little, then goes on to the next scene.</summary>
    private sealed class Passage : SceneObject
    {
        protected override void OnStarted()
        {
            // Together these steps touch what Count adds up: a listener, badges, a loaded asset
            // and a copy in use. None is given back here by hand, so whatever outlives the scene
            // raises a number.
            Listen(EventKey.ChangeLanguage, static () => { });
            Add(new HasNotiShop { HasNoti = true });
            Add(new SceneObject { Components = [new NotifiableMono()] });
            ResourcesLoader.Instance.Load<Sprite>("icons/gold");
            GameObjectSpawner.Get(GameObjectSpawner.DisableEffect).SetActive(true);
            Run(Leave());
        }

        private async Task Leave()
        {
            // Moves the scene change to a later frame, when OnStarted has returned.
            await NextFrame();
            Engine.Scenes.Open("Viewer");
        }
    }
}
