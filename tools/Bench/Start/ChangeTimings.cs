using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Bench.Start;

/// <summary>Whether going to and fro between home and a level leaves anything behind.</summary>
internal static class ChangeTimings
{
    private const int WarmUp = 5;
    private const int Changes = 50;

    public static void Run(Report report)
    {
        using Host host = Startup.Start(new HostOptions { FailsOnError = false });
        DataManager.Save.Dungeon.ShowAnimDungeon(0);
        Scenes.Open(SceneKey.FIRST);
        host.RunUntil(static () => Scenes.Find<SignInPanel>() is { IsOpen: true });
        Scenes.Find<SignInPanel>()!.Close();
        Arrive(host, SceneKey.MENU);

        for (int i = 0; i < WarmUp; i++)
            GoAndReturn(host);
        (int objects, int listeners, double memory) = Count(host);

        for (int i = WarmUp; i < Changes; i++)
            GoAndReturn(host);
        (int objectsNow, int listenersNow, double memoryNow) = Count(host);

        report.AtMost("objects that 50 changes of the scene leave behind", objectsNow - objects, 0, "");
        report.AtMost("listeners that 50 changes of the scene leave behind", listenersNow - listeners, 0, "");
        report.AtMost("memory that 50 changes of the scene leave behind", memoryNow - memory, 2, "MB");
    }

    private static void GoAndReturn(Host host)
    {
        LevelStarter.Instance.StartLevel(GameMode.Normal, 0);
        Arrive(host, SceneKey.GAME);
        LevelStarter.Instance.Leave();
        Arrive(host, SceneKey.MENU);
    }

    private static void Arrive(Host host, string scene)
    {
        if (!host.RunUntil(() => Scenes.ActiveName == scene && LoadingScreen.Instance is not { IsShown: true }))
            throw new InvalidOperationException($"{scene} was not reached.");

        host.Run(3);
    }

    public static (int Objects, int Listeners, double Memory) Count(Host host)
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        return (
            Scenes.Current.FindAllBelow<SceneObject>(withInactive: true).Count + Scenes.Lasting.FindAllBelow<SceneObject>(withInactive: true).Count,
            Messenger.Listeners.Sum(static one => one.Listeners),
            GC.GetTotalMemory(forceFullCollection: true) / 1048576.0);
    }
}
