/*
 * Follows copies of templates through spawning, deactivation, clearing and scene changes.
 * GameObjectSpawner and PoolManager hand out copies of what HostWithTemplates registers, and
 * host.Copies shows how many are free or in use. A template marked as reused gets its copies back
 * when they are deactivated, the others do not. Flash is a short effect on the host's clock that
 * lets the tests see when an effect ends, moves or is replaced.
 */
using System.Numerics;
using Game.Core;

namespace Game.Tests;

public sealed class PoolTests
{
    [Fact]
    public void Deactivated_small_objects_are_reused_and_actors_are_not()
    {
        using Host host = HostWithTemplates();

        var flash = GameObjectSpawner.Get<Flash>("VFX_Flash");
        flash.Active(new Vector2(3, 2));
        Assert.Equal(new Vector2(3, 2), flash.Position);
        // The flash lasts 0.06 s, so after 0.1 s it has ended and its object has been deactivated
        // without a call from here.
        host.Run(0.1);
        Assert.False(flash.Object.IsActive);
        Assert.Same(flash, GameObjectSpawner.Get<Flash>("VFX_Flash"));

        SceneObject enemy = GameObjectSpawner.Get("Enemy");
        enemy.SetActive(true);
        enemy.SetActive(false);
        // Enemy is registered without isReused, so deactivation keeps it alive but does not offer
        // it to the next request.
        Assert.NotSame(enemy, GameObjectSpawner.Get("Enemy"));
        Assert.True(enemy.IsAlive);
    }

    [Fact]
    public void Clearing_returns_inactive_copies_too_and_shows_effects()
    {
        using Host host = HostWithTemplates();
        SceneObject shot = GameObjectSpawner.Get("Shot", EPool.Projectile);
        // This second copy is never activated. It counts as in use all the same, and clearing must
        // return it too.
        GameObjectSpawner.Get("Shot", EPool.Projectile);
        shot.Position = new Vector2(4, 1);
        shot.SetActive(true);

        GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: true);

        Assert.Equal((2, 0), (host.Copies.CountFree("Shot"), host.Copies.CountInUse("Shot")));
        // The effect appears where the active shot stood. It is found below the lasting scene, not
        // the current one.
        Assert.Equal(new Vector2(4, 1), Scenes.Lasting.FindBelow<Flash>()!.Position);

        // The effect itself is one of the things that are cleared now.
        GameObjectSpawner.ClearPool(EPool.Temporary, useEffect: true);
        Assert.Equal(new Vector2(4, 1), Scenes.Lasting.FindBelow<Flash>()!.Position);
    }

    [Fact]
    public void Pool_type_is_set_by_the_first_request_and_cleared_as_a_whole()
    {
        using Host host = HostWithTemplates();
        GameObjectSpawner.Get("VFX_Flash", EPool.Permanent);
        GameObjectSpawner.Get("VFX_Flash", EPool.Temporary);
        SceneObject enemy = GameObjectSpawner.Get("Enemy");

        GameObjectSpawner.Destroy(everything: false);
        // The later Temporary request does not change the type of the address, so both copies
        // survive a clearing that spares permanent ones.
        Assert.Equal(2, host.Copies.CountInUse("VFX_Flash"));
        Assert.False(enemy.IsAlive);

        Scenes.Open("Next");
        host.Frame();
        host.Frame();
        // A change of scene returns the permanent copies as well.
        Assert.Equal(0, host.Copies.CountInUse("VFX_Flash"));
    }

    [Fact]
    public void Delayed_return_does_not_affect_a_reused_copy()
    {
        using Host host = HostWithTemplates();
        SceneObject copy = PoolManager.Spawn("Shot");
        PoolManager.Despawn(copy, 0.2f);
        // Deactivating returns the copy before its delay is over, so the same object is spawned
        // again while the old return is still pending.
        copy.SetActive(false);
        Assert.Same(copy, PoolManager.Spawn("Shot"));

        host.Run(0.3);
        // The old return was due after 0.2 s. Acting on it now would take the copy away from its
        // new user.
        Assert.True(copy.IsActive);

        PoolManager.Despawn(copy, 0.2f);
        host.Run(0.3);
        Assert.False(copy.IsActive);
    }

    [Fact]
    public void Effect_follows_its_target_until_it_is_destroyed()
    {
        using Host host = HostWithTemplates();
        SceneObject target = Scenes.Current.Add(new SceneObject { Position = new Vector2(1, 0) });
        var flash = GameObjectSpawner.Get<Flash>("VFX_Flash");
        // Must be set before Active, because the flash works out its end when it is enabled.
        flash.Length = 10;
        flash.Active(new Vector2(1, 2)).SetParent(target);
        flash.Object.LocalScale = new Vector2(3);

        target.Position = new Vector2(5, 0);
        host.Run(0.1);
        // The flash keeps its offset of (0, 2) from the target: (5, 0) + (0, 2) = (5, 2).
        Assert.Equal(new Vector2(5, 2), flash.Position);

        target.Destroy();
        host.Run(0.1);
        // Losing the target does not end the effect. Deactivating does, and it also resets the
        // scale for the next user.
        Assert.True(flash.Object.IsActive);
        flash.Deactivate();
        Assert.Equal(Vector2.One, flash.Object.LocalScale);
    }

    [Fact]
    public void Container_reuses_elements_and_drops_destroyed_ones()
    {
        using Host host = new();
        UIPoolHandler pool = new(Scenes.Current, () => new SceneObject("Row"), () => new SceneObject("Line"));
        SceneObject first = pool.Get();
        SceneObject second = pool.Get(1);
        // The argument of Get picks the factory, and one running number across both is added to
        // the name.
        Assert.Equal(["Row0", "Line1"], new[] { first.Name, second.Name });

        pool.Clear();
        // Reuse goes by order and not by factory: kind 1 is asked for, but the first free element
        // is the row.
        Assert.Same(first, pool.Get(1));

        second.Destroy();
        Assert.NotSame(second, pool.Get());
    }

    [Fact]
    public void Template_that_failed_is_tried_again()
    {
        using Host host = new();
        int tries = 0;
        // Throws on the first call only. The failure must not be remembered, so that the second
        // request runs the factory again.
        host.Templates.Add("Flaky", () => ++tries == 1 ? throw new InvalidOperationException() : new SceneObject(), isReused: true);

        Assert.Throws<InvalidOperationException>(() => GameObjectSpawner.Get("Flaky"));
        Assert.NotNull(GameObjectSpawner.Get("Flaky"));
    }

    /// <summary>
    /// The caller owns the host and must dispose it. DisableEffect is what clearing with useEffect
    /// shows, and it carries a Flash so that the tests can find it. Next is an empty scene to
    /// change to.
    /// </summary>
    private static Host HostWithTemplates()
    {
        Host host = new();
        host.Templates.Add("VFX_Flash", () => new SceneObject { Components = [new Flash()] }, isReused: true);
        host.Templates.Add("DisableEffect", () => new SceneObject { Components = [new Flash()] }, isReused: true);
        host.Templates.Add("Shot", () => new SceneObject(), isReused: true);
        host.Templates.Add("Enemy", () => new SceneObject());
        Scenes.Add("Next", _ => { });
        return host;
    }

    private sealed class Flash : EffectAbstract
    {
        public float Length = 0.06f;
        private double end;

        /// <summary>
        /// Strictly before the end, so a flash whose time is exactly up counts as finished.
        /// </summary>
        public override bool IsUsing() => Clock.Now < end;

        protected override void OnEnabled() => end = Clock.Now + Length;
    }
}
