/*
 * Spends the mine's tools and starts research, one habit for each, both by way of the camp screen.
 * The game's services supply the state from which the next step is chosen, and the step is then
 * made with keys, taps and buttons as a player would. The mine tells from the wallet whether a dig
 * took place.
 */
using System.Numerics;
using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>Digs until no tool is left: first for the finds in sight, then downwards.</summary>
internal sealed class MineHabit() : Habit("mine")
{
    /// <summary>
    /// Needed only to set out; once in the mine, digging goes on below this number.
    /// </summary>
    private const int PicksWorthAVisit = 10;
    private const double SecondsPerDig = 0.5;

    public override bool IsDue(Visit visit) => DataManager.Save.ButtonFeature.IsUnlock(EFeature.MiningAndTech) && visit.Wallet.HasResource(EResource.Hoek, PicksWorthAVisit);

    public override void Do(Visit visit)
    {
        if (visit.Menus.Open<UIMiningAndTechPanel>("ButtonMiningAndTech") is not { } camp || visit.Menus.Enter<UIMiningPanel>(camp, "ButtonMining") is not { } shaft)
            return;

        DigService mine = visit.Host.Get<DigService>();
        UIQuagmire_Grid grid = shaft.FindBelow<UIQuagmire_Grid>()!;
        // A dig that leaves the tool's amount as it was counts as refused, and a paid one sets the
        // count back to 0. After 20 refusals in a row, about 10 seconds, the loop gives up instead
        // of trying the same cell forever.
        for (int refusals = 0; refusals < 20 && (Digger.ChooseFind(mine) ?? Digger.Choose(mine)) is { } dig;)
        {
            double left = visit.Wallet.GetResource(dig.Tool.Booster.GetResource());
            visit.Game.Hands.Tap(Key.Digit1 + (int)dig.Tool.Booster);
            // The choice of tool gets a frame of its own before the tap on the cell.
            visit.Host.Frame();
            visit.Game.Hands.TapAt(Screens.Current.ToWindow(grid.ToScreen(UIQuagmireBlocks.CentreOf(dig.Cell))));
            visit.Host.Run(SecondsPerDig);
            refusals = visit.Wallet.GetResource(dig.Tool.Booster.GetResource()) < left ? 0 : refusals + 1;
        }
    }
}

/// <summary>Starts the cheapest research whenever none runs.</summary>
internal sealed class ResearchHabit() : Habit("technology")
{
    public override bool IsDue(Visit visit) => DataManager.Save.ButtonFeature.IsUnlock(EFeature.MiningAndTech) && visit.Host.Get<TechSkillTalentService>().HasNotify();

    public override void Do(Visit visit)
    {
        TechSkillTalentService research = visit.Host.Get<TechSkillTalentService>();
        // Needs at least one node with a notice, so IsDue has to hold first.
        SkillNode next = Enumerable.Range(0, research.GetHeight())
            .SelectMany(research.GetLayers)
            .Where(node => research.HasNotify(node.Id))
            .MinBy(node => research.GetEntity(node.Id)!.GetCost(node.CurrentLevel).Value)!;
        if (visit.Menus.Open<UIMiningAndTechPanel>("ButtonMiningAndTech") is not { } camp || visit.Menus.Enter<UITechnologyPanel>(camp, "ButtonTechnology") is not { } workshop)
            return;

        // The node is pressed first, since ButtonResearch itself names none.
        visit.Menus.Press(workshop, $"ButtonTech{next.Id}");
        visit.Menus.Press(workshop, "ButtonResearch");
    }
}
