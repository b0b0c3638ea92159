/*
 * Opens the same busy scene again and again and compares what outlives it. Fill creates things
 * that register themselves elsewhere, Change opens the scene and lets it settle, and Count reads
 * the objects, listeners and badges that remain.
 */
using Game.Core;

namespace Game.Tests;

public sealed class SceneChangeTests
{
    [Fact]
    public void Ten_scene_changes_leak_nothing()
    {
        using Host host = App.Startup.Start();
        Scenes.Add("Busy", Fill);
        // The first visit comes before the count, so that things created once and kept are not
        // taken for a leak.
        Change(host);
        (int Objects, int Listeners, int Badges) before = Count();

        for (int i = 0; i < 10; i++)
            Change(host);

        Assert.Equal(before, Count());

        // The effects of the last scene are given time to end by themselves.
        host.Run(3);
        Assert.Empty(host.Get<AssetCatalogue>().Loaded);
        Assert.All(host.Copies.Addresses, address => Assert.Equal(0, host.Copies.CountInUse(address)));
    }

    private static void Fill(SceneObject root)
    {
        root.Add(new Listener());
        root.Add(new HasNotiShop { HasNoti = true });
        root.Add(new SceneObject { Components = [new NotifiableMono()] });
        GameObjectSpawner.Get(GameObjectSpawner.DisableEffect).SetActive(true);
        // This copy hangs below the scene's root, unlike the one before, so it must also be
        // returned when the scene goes.
        PoolManager.Spawn(GameObjectSpawner.DisableEffect, root);
        TransitionController.Instance.Trigger();
    }

    private static void Change(Host host)
    {
        Scenes.Open("Busy");
        host.Run(0.2);
    }

    /// <summary>
    /// Inactive objects are counted as well, because a leaked object can be switched off.
    /// </summary>
    private static (int Objects, int Listeners, int Badges) Count() => (
        Scenes.Lasting.FindAllBelow<SceneObject>(withInactive: true).Count,
        Messenger.Listeners.Sum(one => one.Listeners),
        NotifyManager.Instance.Count);

    private sealed class Listener : SceneObject
    {
        /// <summary>
        /// Subscribes once on creation and again on enabling, so both kinds of subscription have to
        /// be removed with the object.
        /// </summary>
        protected override void OnCreated() => Listen(EventKey.ChangeLanguage, static () => { });

        protected override void OnEnabled() => Listen(EventKey.ChangeLanguage, static () => { });
    }
}
