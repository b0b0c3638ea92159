using Game.Battle;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.UI;

namespace Play;

/// <summary>
/// Goes through the home lessons with Enter and Esc. Where they wait and hold nothing, he does what a player would do sooner or
/// later: he plays another run, or looks into the shop or the bag. His runs pay nothing but experience.
/// </summary>
public sealed class Pupil(HeadlessGame game)
{
    private const double Timeout = 240;
    private const double ReadingSeconds = 0.7;
    private const double SecondsUntilBored = 3;

    /// <summary>Just enough for the level that opens the loadout.</summary>
    private const string Experience = "Exp;80";

    private Panel? reading;
    private double since;
    private double end;

    /// <summary>The bot quits its first run in its first room, so that the loadout is still locked when its lesson is due.</summary>
    public bool LeavesFirstRun { get; init; }

    /// <summary>Plays the battle that is open and leaves it. Without this he leaves at once.</summary>
    public Action? PlaysRun { get; init; }

    private static TutorialsSave Lessons => DataManager.Save.Tutorial;

    /// <returns>Whether the lessons have ended.</returns>
    public bool Learn()
    {
        game.Hands.LetGo();
        for (end = RealTime.Now + Timeout; Lessons.CanShowTutorial && RealTime.Now < end; game.Host.Frame())
        {
            // Every frame's changes reach the files by themselves, as on a quick disk.
            DataManager.Save.Flush();
            if (PanelManager.Instance?.Top is not { IsOpen: true } top || top != reading || LevelStarter.Instance.IsBusy)
                (reading, since) = (PanelManager.Instance?.Top, RealTime.Now);
            else if (RealTime.Now - since > (top is UIMainMenuPanel ? SecondsUntilBored : ReadingSeconds))
                Answer(top);
        }

        DataManager.Save.Flush();
        return !Lessons.CanShowTutorial;
    }

    private void Answer(Panel top)
    {
        since = RealTime.Now;
        switch (top)
        {
            case GameUIPanel:
                LeaveRun();
                break;
            case UIMainMenuPanel:
                game.Hands.Tap(Lessons.IsAt(ETutorial.Learn_OpenChestSilver, 3) ? "ButtonShop" : Lessons.IsAt(ETutorial.Learn_Equip, 3) ? "ButtonLoadout" : "ButtonPlay");
                break;
            case UIInventoryPanel bag when Lessons.IsAt(ETutorial.Learn_Equip, 3):
                game.Hands.Tap(bag.InventoryView.FindSlot(0)!);
                break;
            default:
                game.Hands.Tap(top.OverrideBack ? Key.Enter : Key.Escape);
                break;
        }
    }

    private void LeaveRun()
    {
        if (PlaysRun != null)
        {
            PlaysRun();
            end = RealTime.Now + Timeout;
            return;
        }

        if (DataManager.Save.User.Experience == 0 && !(LeavesFirstRun && Lessons.IsAt(ETutorial.Learn_OpenChestSilver, 0)))
            Rewards.Grant([new LootParams(Experience)]);
        LevelStarter.Instance.Leave();
    }
}
