using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;
using Play;

namespace Game.Tests.Flow;

/// <summary>A campaign run in the real game, with shortcuts through the fighting.</summary>
internal sealed class Campaign : IDisposable
{
    private readonly Bot bot = new(BotProfile.Careful, 1);

    /// <param name="stage">Counted from 1.</param>
    public Campaign(int stage = 1, HostOptions? options = null, Action<Host>? prepare = null)
    {
        Game = new HeadlessGame(options ?? new HostOptions(), prepare);
        Game.StartRunAt(stage);
    }

    public HeadlessGame Game { get; }

    public Host Host => Game.Host;

    public static BaseGameplayController Controller => HeadlessGame.Battle!;

    public static Character Hero => (Character)Controller.GetMainActor()!;

    public static DungeonSessionSave Run => DataManager.Save.DungeonSession;

    public static ResourcesSave Wallet => DataManager.Save.Resources;

    public static T? Panel<T>() where T : Panel => PanelManager.Instance?.GetPanels<T>().Find(static panel => panel.IsOpen);

    public void Await(Func<bool> condition, string what) => Assert.True(Host.RunUntil(condition, atMost: 30), $"{what} did not happen.");

    /// <summary>Kills every enemy as soon as it acts, and dismisses introductions.</summary>
    public void ClearRoom() => Await(() =>
    {
        ((EnemySpawnHandler)Controller.GetEnemySpawnHandler()).Enemies.Where(static enemy => enemy.IsActivated).Cast<Character>().ToList().ForEach(static enemy => enemy.Dead());
        AnswerPanel();
        return Controller.IsStageCleared;
    }, "Clearing the room");

    /// <summary>Answers the panels on the way until the condition holds.</summary>
    public void AnswerUntil(Func<bool> condition, string what) => Await(() => condition() || AnswerPanel(), what);

    public void EnterPortal()
    {
        AnswerUntil(static () => Controller.Portal!.IsOpen, "The opening of the portal");

        // It takes whoever stands in its light, also near the edge, and however small.
        float light = Sprites.Get("pickups/portal.swirl").Size.X / Widget.PixelsPerUnit * Controller.Portal!.Object.FindNamed("Model")!.LocalScale.X;
        Hero.SetPosition(Controller.Portal.Position + new Vector2(0.85f * light / 2, 0));
        Await(static () => !Hero.IsEnabled, "The teleport");
    }

    /// <summary>Plays until the next room is built or the result is shown.</summary>
    public void WinStage()
    {
        Map? room = Controller.GetLevelBuilder().CurrentMap;
        ClearRoom();
        EnterPortal();
        AnswerUntil(() => Controller.GetLevelBuilder().CurrentMap != room || Panel<UIBaseEndGamePanel>() != null, "The end of the stage");
    }

    public void KillHero()
    {
        Await(static () => Hero.IsVulnerable, "The start of the fight");
        Hero.HealthHandler!.SetHealth(0);
    }

    public bool HasControls()
    {
        Vector2 before = Hero.Position;
        Game.Hands.Run(before.X > 0 ? -1 : 1);
        Host.Run(0.1);
        Game.Hands.Run(0);
        Host.Frame();
        return Hero.Position.X != before.X;
    }

    public void Dispose() => Game.Dispose();

    private bool AnswerPanel()
    {
        if (PanelManager.Instance?.Top is { } top and not GameUIPanel)
            bot.Answer(top, Game.Hands);
        return false;
    }
}
