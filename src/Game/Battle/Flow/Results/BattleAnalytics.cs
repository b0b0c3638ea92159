/*
 * Reports the end of a battle and the loot that is earned as analytics events. Both methods
 * describe their event as a function that adds parameters, and Send creates the event, applies
 * that function and tracks the result inside one guarded call.
 */
using Game.Data;
using Game.Online;

namespace Game.Battle;

/// <summary>The analytics events of a battle. A failure is logged and never interrupts the battle.</summary>
public static class BattleAnalytics
{
    private const int HealthWithoutHero = 1000;

    /// <summary>
    /// The stage_id packs two numbers into one: dungeon 2 and stage 4 give 200 + 4 + 101 = 305. The
    /// win parameter carries the number of the EStageEnd member, so 2 and 3 stand for a quit, and
    /// renumbering the enum would change the reported data.
    /// </summary>
    public static void TrackEnd(BaseGameplayController battle, EStageEnd end) => Send("battle_end", report => report
        .AddStringParam("battle_type", battle.GetSession().Mode.ToString())
        .AddStringParam("battle_id", "1")
        .AddIntParam("stage_id", battle.Dungeon * 100 + battle.Stage + 101)
        .AddIntParam("win", (int)end)
        .AddIntParam("play_time", (int)(UtcClock.Now - battle.TimeStartGame).TotalSeconds)
        .AddStringParam("hero_used", DataManager.Save.User.HeroCurrent.ToString())
        .AddIntParam("remaining_hp", (int)(battle.GetMainActor()?.GetHealthPoint() ?? HealthWithoutHero))
        .AddStringParam("battle_info", battle.BattleSession.ToString()));

    /// <param name="sourceId">The place within the source, such as the number of the stage.</param>
    public static void TrackEarned(LootParams loot, string source, int sourceId)
    {
        (string item, double value, double owned) = loot.Data switch
        {
            ResourceData resource => (resource.Resource.ToString(), resource.Value, DataManager.Save.Resources.GetResource(resource.Resource)),
            ExpData exp => ("Exp", exp.Exp, DataManager.Save.User.Experience),
            _ => ("", 0d, 0d),
        };

        // The owned amount was read just before, so it includes this loot only if the caller has
        // credited it already. Loot that is neither a resource nor experience is sent with an
        // empty id and zeros.
        Send("earn_resource", report => report
            .AddStringParam("item_category", loot.Type.ToString())
            .AddStringParam("item_id", item)
            .AddStringParam("source", source)
            .AddIntParam("source_id", sourceId)
            .AddDoubleParam("value", value)
            .AddDoubleParam("remaining_value", owned)
            .AddDoubleParam("total_earned_value", 0));
    }

    /// <summary>
    /// The tracker is looked up inside the guarded function too, not before it.
    /// </summary>
    private static void Send(string name, Func<IEvent, IEvent> fill) =>
        Host.Current.Log.Guard(name, () => fill(Host.Current.Get<AnalyticsController>().Tracker.NewEvent(name)).Track());
}
