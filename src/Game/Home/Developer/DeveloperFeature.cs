/*
 * Wires the developer tools into the game in stages: Cheats is added only for developers, the
 * console handler is registered for everyone, and Connect then assigns cheat widgets to their
 * panels. Each widget is given as a factory, which receives the panel it belongs to.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Home;

/// <summary>The cheats (F1) and the console (F2). A player's game gets nothing of it but the check for listed testers.</summary>
public sealed class DeveloperFeature : Feature
{
    public override void AddDependencies(Host host)
    {
        if (host.Options.IsDeveloper)
            host.Add<Cheats>();
    }

    public override void AddServices(Architecture services) => services.Register<DebugConsoleHandler>();

    public override void Connect(Host host)
    {
        // Cheats is missing unless AddDependencies added it, so a game without developer mode
        // stops here.
        if (host.Find<Cheats>() is not { } cheats)
            return;

        host.Create<HomeCheats>().AddTo(cheats);
        cheats.Add<UIMainMenuPanel>(_ => new MainMenuCheat(cheats));
        // The home panel is passed along as a constructor argument; the host supplies the rest.
        cheats.Add<UIMainMenuPanel>(home => host.Create<UIJoinDungeonCheat>(home));
        cheats.Add<UIMainMenuPanel>(_ => host.Create<TestLoadIconBuff>());
        cheats.Add<UIMainMenuPanel>(static _ => new TestShowPanel());
        cheats.Add<UIMainMenuPanel>(static _ => new UIPlaceholderButtons());
        cheats.Add<UIInventoryPanel>(static _ => new InventoryCheat());
        cheats.Add<GameUIPanel>(_ => host.Create<UICheatInGame>());
        cheats.Add<GameUIPanel>(_ => host.Create<CheatBuff>());

        // Skips the tester check. A later check that passes changes nothing, because StartConsole
        // runs only once.
        host.Get<DebugConsoleHandler>().StartConsole();
        Scenes.Lasting.Add(new Canvas(WaitingPanel.Order + 2)
        {
            Name = "Developer",
            TouchMode = TouchMode.Transparent,
            Components = [new PanelKey<UICheatPanel>(Key.F1)],
            Children = [new Label { Text = static () => "DEV  F1 cheats  F2 console", Style = TextStyle.Number with { Size = 20 }, Anchor = Anchor.BottomLeft, Margin = new Edges(10, 0, 0, 6) }],
        });
    }
}
