using Game.Guilds;
using Game.Meta;

namespace Game.Home;

/// <summary>
/// Builds the largest screens once behind the loading screen and drops them. Most of a first opening is spent loading
/// classes and compiling generic code, which would otherwise cost the player several frames after a click.
/// </summary>
internal sealed class ScreenWarmUp
{
    private ScreenWarmUp()
    {
    }

    /// <summary>The screens never enter a scene, so they neither listen to anything nor change the save.</summary>
    public static void RunOnce(Host host)
    {
        if (host.Find<ScreenWarmUp>() != null)
            return;

        host.Add(new ScreenWarmUp());
        host.Log.Guard(nameof(UIShopPanel), () => host.Create<UIShopPanel>());
        host.Log.Guard(nameof(UIInventoryPanel), () => host.Create<UIInventoryPanel>());
        if (!new GuildUnlockable().Validate())
            return;

        host.Log.Guard(nameof(UIGuildHallPanel), () => host.Create<UIGuildHallPanel>());
        host.Log.Guard(nameof(UIGuildEventHeroBorrowPanel), () => host.Create<UIGuildEventHeroBorrowPanel>());
    }
}
