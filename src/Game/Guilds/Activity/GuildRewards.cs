/*
 * Decides which guild crates and milestones can be claimed and what can be paid for, and sends
 * claims and purchases as commands. Claim and Buy check the state first and then only start the
 * command; they neither add loot nor show it. The result comes back through the outbox's Settled
 * event to Present, which shows the loot at once or queues it as LateRewards. States are worked
 * out anew on each call from the activity package, the own guild and the waiting orders.
 */
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Claims crates and milestones and buys in the shop. The outbox credits the loot when the store answers; the pop-ups only show it.</summary>
public sealed class GuildRewards(
    GameGuildService guilds, GuildCalls calls, GuildOutboxSender outbox, GuildOutbox orders, GuildActivityCrateTable crates, GuildActivityMilestoneTable milestones, NotifyQueueService popups)
    : Service
{
    public bool HasCrate
    {
        get
        {
            // Goes through StateOf, so a crate whose order is still in the outbox no longer
            // counts.
            for (int i = 0; i < crates.Size; i++)
            {
                if (StateOf(crates.Rows[i]) == EGoalState.Claimable)
                    return true;
            }

            return false;
        }
    }

    public bool HasMilestone
    {
        get
        {
            for (int i = 0; i < milestones.Size; i++)
            {
                if (StateOf(milestones.Rows[i]) == EGoalState.Claimable)
                    return true;
            }

            return false;
        }
    }

    private GuildActivityPackage Activity => guilds.ActivityPackage;

    /// <summary>
    /// Without this subscription, claims would still be sent but their loot would not be shown.
    /// </summary>
    public override void OnInit() => outbox.Settled += Present;

    /// <summary>
    /// Done is tested first, and a crate with a waiting order already counts as done, so a second
    /// tap does not order it again. Reaching the target exactly is enough: 100 points claim a crate
    /// that requires 100. Without a guild the comparison with null is false, which gives
    /// InProgress.
    /// </summary>
    public EGoalState StateOf(GuildActivityCrateEntity crate) => Activity.IsClaimedCrate(crate.Id) || orders.HasCrate(crate.Id) ? EGoalState.Done
        : guilds.OwnGuild?.GuildPoint >= crate.GuildPointRequire ? EGoalState.Claimable
        : EGoalState.InProgress;

    public EGoalState StateOf(GuildActivityMilestoneEntity milestone) => Activity.IsClaimedMilestone(milestone.Id) ? EGoalState.Done
        : Activity.CanClaim(milestone.Id, milestone.Mission) ? EGoalState.Claimable
        : EGoalState.InProgress;

    /// <summary>
    /// Honor points are held in the activity package, every other resource in the player's save.
    /// </summary>
    public bool CanPay(ResourceData cost) =>
        cost.Resource == EResource.HonorPoint ? Activity.GuildHonorPoint >= cost.Value : DataManager.Save.Resources.HasResource(cost);

    public void Claim(GuildActivityCrateEntity crate)
    {
        if (StateOf(crate) == EGoalState.Done)
            GuildCalls.ShowNotice("Notice/Notice.BattlePass.YouClaimed");
        else if (StateOf(crate) == EGoalState.InProgress)
            ShowShortage(EResource.GuildPoint);
        else
            Run(calls.Command(() => guilds.GuildActivityService.ClaimCrate(crate.Id), GuildCalls.Pending));
    }

    /// <summary>
    /// Unlike a crate, a milestone that is done or in progress is ignored without a notice.
    /// </summary>
    public void Claim(GuildActivityMilestoneEntity milestone)
    {
        if (StateOf(milestone) == EGoalState.Claimable)
            Run(calls.Command(() => guilds.GuildActivityService.ClaimMilestone(milestone.Id), GuildCalls.Pending));
    }

    public void Buy(GuildActivityShopEntity item)
    {
        // This check only spares a pointless command and names the missing resource; nothing is
        // deducted here.
        if (CanPay(item.Cost))
            Run(calls.Command(() => guilds.GuildActivityService.BuyShopItem(item.Id), GuildCalls.Pending));
        else
            ShowShortage(item.Cost.Resource);
    }

    private static void ShowShortage(EResource resource) => GuildCalls.ShowText(LocalizeText.NoticeNotEnough() + resource.GetLocalize());

    /// <summary>Shows the loot now, or on the home screen if the activity screen has been left. Also reports orders that were refused late.</summary>
    private void Present(Settlement settlement)
    {
        // Only a refusal that arrives late is queued as a message, and never one for a donation.
        // The command's id in the key gives each order its own message. The text names the refund
        // if there is one.
        if (settlement is { IsLate: true, Answer.Outcome: not EOutcome.Success, Command: not Donate })
            popups.EnQueue(new NotifyQueueMessage($"guild-order-{settlement.Command.CommandId}", settlement.Refund is { } refund
                ? LocalizeText.GetLocalize("Guild/Refused_Refund", refund.ToText())
                : LocalizeText.GetLocalize("Guild/Refused_Late")));
        // A refusal without loot ends here, after its message has been queued.
        if (settlement.Loot.Count == 0)
            return;

        // A missing panel manager, a missing panel and a closed panel all fail this pattern, so
        // the loot then waits in the queue.
        if (PanelManager.Instance?.GetPanel<UIGuildActivityPanel>() is { IsOpen: true })
            PanelManager.ShowRewards(settlement.Loot, isLoot: false);
        else
            popups.EnQueue(new LateRewards(settlement.Loot) { IsShowOnly = false });
    }

    /// <summary>
    /// Holds the loot until the queue calls Notify, which opens the same reward pop-up as the
    /// direct way.
    /// </summary>
    private sealed class LateRewards(List<LootParams> loot) : NotifyQueueData("guild-rewards")
    {
        public override Task Notify()
        {
            PanelManager.ShowRewards(loot, isLoot: false);
            return Task.CompletedTask;
        }
    }
}
