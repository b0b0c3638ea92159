using Engine;
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>
/// Plays runs in which the trial point is taken, rerolled or declined, and the game is closed and resumed, all by chance.
/// After each choice the hero must answer to the keys, and the player's own hero and items must be as they were.
/// </summary>
public sealed class TrialRuns(HeadlessGame game, ulong seed)
{
    private const double Timeout = 30;

    private readonly RandomSource dice = new(seed);
    private readonly Bot bot = new(BotProfile.Careful, seed);

    public List<string> Problems { get; } = [];

    public int Taken { get; private set; }

    public int Resumed { get; private set; }

    private static ActorBase Hero => HeadlessGame.Battle!.GetMainActor()!;

    private static string Fighter => $"{((PlayerController)Hero).Hero} with {Hero.WeaponHandler!.CurrentWeapon!.Id}";

    /// <summary>One run, from the home screen back to it. The game needs a folder, so that it can be resumed.</summary>
    public void Play()
    {
        game.GoHome();
        Rewards.Grant(LootParams.Of(EResource.Gold, 500));
        string belongings = Belongings();
        game.StartRun();
        string own = Fighter;

        bool isTaken = WalkToPoint() && Choose();
        Taken += isTaken ? 1 : 0;
        Check(Fighter != own == isTaken, $"{Fighter} fights after the trial was {(isTaken ? "taken" : "declined")}");
        Check(HasControls(), "the controls did not return");
        string fighter = Fighter;

        if (dice.Chance(0.5f))
        {
            game.Restart();
            game.Resume();
            Resumed++;
            Check(Fighter == fighter, $"{Fighter} fights after the resume, not {fighter}");
        }

        RunReport report = game.Play(bot, lastStage: 1);
        Check(report.End is ERunEnd.Stopped or ERunEnd.Lost, report.ToString());
        if (report.End != ERunEnd.Lost)
            LevelStarter.Instance.Leave();
        game.LeaveResult();

        Check(Belongings() == belongings, "the player's own hero or items have changed");
        Check(DataManager.Save.User.TryHeroCurrent == EHero.None && game.Host.Get<TrialService>().LentGun == null, "the trial has outlived its run");
    }

    private static string Belongings() => $"{DataManager.Save.User.Hero} {DataManager.Save.User.CountHeroUnlocked()} "
        + string.Join(',', DataManager.Save.Inventory.Saves.Select(static item => (item.Id, item.Level, item.Rarity, item.IsEquipped)));

    /// <summary>False when the run has no point.</summary>
    private bool WalkToPoint()
    {
        if (Scenes.Find<TrialPoint>() is not { } point)
            return false;

        bool isOpen = game.Host.RunUntil(() =>
        {
            float distance = point.Position.X - Hero.Position.X;
            game.Hands.Run(Math.Abs(distance) < 0.5f ? 0 : Math.Sign(distance));
            return PanelManager.Instance!.Top is UITrialPanel;
        }, Timeout);
        game.Hands.LetGo();
        game.Host.Run(0.6);
        Check(isOpen, "the point did not open");
        return isOpen;
    }

    /// <summary>Answers the trial screen, and says whether the trial was taken.</summary>
    private bool Choose()
    {
        Panel screen = PanelManager.Instance!.Top!;
        int choice = dice.Range(0, 6);
        if (choice == 0)
            game.Hands.Tap(Key.Escape);
        else if (choice == 1)
            game.Hands.Tap("ButtonKeep");
        else if (choice == 2)
            Take(after: "ButtonRerollGold");
        else if (choice == 3)
            Take(after: "ButtonHeroList");
        else
            Take(after: null);

        Check(game.Host.RunUntil(() => screen.IsGone, Timeout), "the trial screen stayed open");
        game.Host.Run(0.4);
        return choice > 1;
    }

    private void Take(string? after)
    {
        if (after != null && game.Hands.Tap(after))
            game.Host.Run(0.6);

        if (game.Hands.Tap("ButtonTry") || game.Hands.Tap("ButtonAd"))
            return;

        // All cards in sight of the list count down.
        game.Hands.Tap(Key.Escape);
        game.Host.Run(0.6);
        Check(game.Hands.Tap("ButtonAd"), "no card could be taken");
    }

    private bool HasControls()
    {
        float before = Hero.Position.X;
        game.Hands.Run(-1);
        bool hasMoved = game.Host.RunUntil(() => Hero.Position.X < before - 1, atMost: 2);
        game.Hands.LetGo();
        return hasMoved;
    }

    private void Check(bool isGood, string problem)
    {
        if (!isGood)
            Problems.Add($"seed {seed}: {problem}");
    }
}
