/*
 * Brings a headless player into a guild and uses it daily. FoundGuildHabit applies while the
 * player is in no guild, GuildHabit once IsJoinedGuild is set, so the two exclude each other. Both
 * start from ButtonGuild on the home screen, which is expected to lead to the account panel, the
 * guild search or the guild hall, depending on how far the player has come. Founding therefore
 * links an account first; the daily visit fights before it claims and claims before it shops.
 */
using Game.Data;
using Game.Guilds;
using Game.Online;
using Game.UI;
using GuildProtocol;

namespace Play;

/// <summary>Links an account and founds a guild as soon as the player can pay for it.</summary>
internal sealed class FoundGuildHabit() : Habit("guild founding")
{
    /// <summary>
    /// At most two tries a day, so that a founding that fails is not repeated without end. The
    /// price is asked last, after the cheaper reasons to stop.
    /// </summary>
    public override bool IsDue(Visit visit) => DataManager.Save.ButtonFeature.IsUnlock(EFeature.Guild) && visit.CountToday(this) < 2
        && !visit.Host.Get<GameGuildService>().UserSave.IsJoinedGuild && visit.Wallet.HasResource(visit.Host.Get<GuildMembership>().DrawFoundingPrice());

    public override void Do(Visit visit)
    {
        if (!visit.Host.Get<Authentication>().IsLoginWithProvider)
            LinkAccount(visit);
        if (visit.Menus.Open<UIGuildSearchPanel>("ButtonGuild") is not { } board || visit.Menus.Enter<UICreateGuildPanel>(board, "ButtonCreateGuild") is not { } charter)
            return;

        Write(visit, charter, "FieldName", "Foxes");
        Write(visit, charter, "FieldDescription", "For foxes");
        visit.Menus.Press(charter, "ButtonFound");
        // The guild arrives some time after the press. The wait lasts 20 seconds at most and its
        // result is not used, so the habit ends either way.
        visit.Host.RunUntil(() => visit.Host.Get<GameGuildService>().OwnGuild != null, atMost: 20);
    }

    private static void LinkAccount(Visit visit)
    {
        if (visit.Menus.Open<AccountPanel>("ButtonGuild") is not { } accounts || visit.Menus.Enter<UIDemoSignInPanel>(accounts, "ButtonProviderDemoA") is not { } dialog)
            return;

        // No field is tapped first, so the text relies on the dialog taking keyboard input as soon
        // as it is open.
        visit.Game.Hands.Type("Ada");
        visit.Host.Run(0.2);
        visit.Menus.Press(dialog, "ButtonIdentityNew");
        visit.Host.RunUntil(() => visit.Host.Get<Authentication>().IsLoginWithProvider, atMost: 20);
        visit.Menus.GoHome();
    }

    /// <summary>
    /// Typed text goes to whatever has the focus, so the tap comes first. The short runs let the
    /// game handle the tap before the text, and the text before the next step.
    /// </summary>
    private static void Write(Visit visit, Panel charter, string field, string text)
    {
        if (charter.FindNamed(field) is Button input)
            visit.Game.Hands.TapAt(Hands.PlaceOf(input));
        visit.Host.Run(0.2);
        visit.Game.Hands.Type(text);
        visit.Host.Run(0.2);
    }
}

/// <summary>Plays today's guild event with each unlocked hero, claims crates and milestones, and spends the honour points.</summary>
internal sealed class GuildHabit() : Habit("guild")
{
    public override bool IsDue(Visit visit) => visit.CountToday(this) == 0 && visit.Host.Get<GameGuildService>().UserSave.IsJoinedGuild;

    public override void Do(Visit visit)
    {
        // One hero plays per round. It ends when no event is active, each unlocked hero has
        // played, a screen does not open or the fight yields no result.
        while (PlayEvent(visit))
        {
        }

        if (OpenActivity(visit, EGuildActivity.Crate) is not { } activity)
            return;

        visit.Menus.PressAll(activity, "ButtonClaimCrate");
        visit.Menus.Press(activity, $"Tab{EGuildActivity.Milestone}");
        visit.Menus.PressAll(activity, "ButtonClaimMilestone");
        visit.Menus.Press(activity, $"Tab{EGuildActivity.GuildShop}");
        GuildRewards rewards = visit.Host.Get<GuildRewards>();
        // Dearest first, so that cheap offers do not eat up the points: 100 points with offers at
        // 60 and 30 buy one of each and leave 10.
        IEnumerable<GuildActivityShopEntity> offers = DataManager.Base.Get<GuildActivityShopTable>().Rows
            .Where(static item => item.Cost.Resource == EResource.HonorPoint)
            .OrderByDescending(static item => item.Cost.Value);
        foreach (GuildActivityShopEntity item in offers)
        {
            // Buys the same offer again until the points run out or its button can no longer be
            // pressed.
            while (rewards.CanPay(item.Cost) && visit.Menus.Press(activity, $"ButtonBuy{item.Id}"))
                visit.Host.Run(0.5);
        }
    }

    /// <summary>
    /// Starts from home each time, so it also works right after a battle. Null when the hall or the
    /// activity panel cannot be reached.
    /// </summary>
    private static UIGuildActivityPanel? OpenActivity(Visit visit, EGuildActivity tab)
    {
        if (visit.Menus.Open<UIGuildHallPanel>("ButtonGuild") is not { } hall || visit.Menus.Enter<UIGuildActivityPanel>(hall, "ButtonGuildActivity") is not { } activity)
            return null;

        visit.Menus.Press(activity, $"Tab{tab}");
        return activity;
    }

    private static bool PlayEvent(Visit visit)
    {
        // The order matters: event and hero are checked from data before any screen is opened.
        // IsPlayed must turn true after a fight, or the same hero would be chosen again.
        if (visit.Host.Get<GuildEventServices>().GuildEvents.FirstOrDefault(static item => item.IsActive) is not { } today
            || DataManager.Save.User.GetHeroesUnlocked().FirstOrDefault(hero => !today.IsPlayed(PlayType.Mine, hero.Type)) is not { } hero
            || OpenActivity(visit, EGuildActivity.GuildEvents) is not { } activity
            || visit.Menus.Enter<UIGuildEventHeroBorrowPanel>(activity, $"ButtonPlayEvent{today.Id}") is not { } choice)
            return false;

        visit.Menus.Press(choice, $"Hero{PlayType.Mine}{hero.Type}");
        return visit.Fight(choice, "ButtonPlayGuildEvent") != null;
    }
}
