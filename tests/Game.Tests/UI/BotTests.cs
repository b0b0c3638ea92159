using System.Numerics;
using Game.App;
using Game.Data;
using Game.UI;

namespace Game.Tests.UI;

public sealed class BotTests
{
    private static readonly Key[] Keys = [Key.Escape, Key.Enter, Key.Backspace, Key.Left, Key.Right, Key.Tab];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Random_input_causes_no_error_and_no_leak(int seed)
    {
        // The first error ends the test.
        using Host host = Startup.Start(new HostOptions { Seed = (ulong)seed });
        Scenes.Current.Add(PanelManager.CreateCanvas());
        Playground ground = PanelManager.Open<Playground>();
        Play(host, 200);
        string before = Remains(host, ground);

        Play(host, 5000);
        Assert.Equal(before, Remains(host, ground));

        SceneObject canvas = PanelManager.Instance!.Object;
        canvas.Destroy();
        host.Frame();
        Assert.Null(PanelManager.Instance);
    }

    private static void Play(Host host, int actions)
    {
        for (int i = 0; i < actions; i++)
        {
            Vector2 at = host.Window.Size * new Vector2(Dice.Range(0f, 1f), Dice.Range(0f, 1f));
            switch (Dice.Range(0, 100))
            {
                case < 55:
                    Report(host, InputKind.PointerDown, at);
                    host.Run(Dice.Range(0, 4) * 0.02);
                    Report(host, InputKind.PointerUp, at);
                    break;
                case < 75:
                    Drag(host, at);
                    break;
                case < 82:
                    Key key = Keys[Dice.Range(0, Keys.Length)];
                    host.Input.Press(key);
                    host.Frame();
                    host.Input.Release(key);
                    break;
                case < 88:
                    host.Input.Report(new InputEvent(InputKind.Text, Dice.Range(20, 1000)));
                    break;
                case < 93:
                    host.Input.Report(new InputEvent(InputKind.Scroll, 0, new Vector2(0, Dice.Range(-3, 4))));
                    break;
                case < 96:
                    host.Window.Resize(new Vector2(Dice.Range(640, 2600), Dice.Range(360, 1500)));
                    break;
                default:
                    host.Run(Dice.Range(0f, 1f));
                    break;
            }

            host.Frame();
        }
    }

    private static void Drag(Host host, Vector2 from)
    {
        Vector2 offset = new(Dice.Range(-400f, 400f), Dice.Range(-400f, 400f));
        Report(host, InputKind.PointerDown, from);
        for (int i = 1; i <= 5; i++)
            Report(host, InputKind.PointerMove, from + offset * (i / 5f));
        Report(host, InputKind.PointerUp, from + offset);
    }

    private static void Report(Host host, InputKind kind, Vector2 at)
    {
        host.Input.Report(new InputEvent(kind, 0, at));
        host.Frame();
    }

    /// <summary>What is left once the player has closed everything and waited.</summary>
    private static string Remains(Host host, Playground ground)
    {
        PanelManager manager = PanelManager.Instance!;
        host.Window.Resize(new Vector2(1920, 1080));
        for (int i = 0; i < 20 && manager.GetLast() != ground; i++)
        {
            foreach (Panel panel in manager.Panels.Where(panel => panel != ground).ToArray())
                panel.Close();
            host.Run(1);
        }

        host.Run(12);
        return $"""
            panels {string.Join(",", manager.Panels.Select(panel => panel.Name))}, top {manager.Top?.Name}, touches {ground.TouchMode}
            sheets {string.Join(",", Screens.Current.Canvases.Where(canvas => canvas.IsActive).Select(canvas => canvas.Name))}
            on the sheet {string.Join(",", manager.Object.Children.Where(child => child.IsActive).Select(child => child.Name))}
            copies in use {host.Copies.Addresses.Sum(host.Copies.CountInUse)}, typing {Screens.Current.Typing?.Name}
            flows {host.Flows.Count}, listeners {Messenger.Listeners.Sum(one => one.Listeners)}
            gold {manager.Object.FindAllBelow<Label>().First().ShownText == $"{Math.Round(DataManager.Save.Resources.GetResource(EResource.Gold))}"}
            """;
    }
}
