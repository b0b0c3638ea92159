using System.Numerics;
using Game.Core;

namespace Game.Tests;

public sealed class PoolTests
{
    [Fact]
    public void Small_things_come_back_by_hiding_and_actors_do_not()
    {
        using Host host = HostWithTemplates();

        var flash = GameObjectSpawner.Get<Flash>("VFX_Flash");
        flash.Active(new Vector2(3, 2));
        Assert.Equal(new Vector2(3, 2), flash.Position);
        host.Run(0.1);
        Assert.False(flash.Object.IsActive);
        Assert.Same(flash, GameObjectSpawner.Get<Flash>("VFX_Flash"));

        SceneObject enemy = GameObjectSpawner.Get("Enemy");
        enemy.SetActive(true);
        enemy.SetActive(false);
        Assert.NotSame(enemy, GameObjectSpawner.Get("Enemy"));
        Assert.True(enemy.IsAlive);
    }

    [Fact]
    public void Clearing_takes_back_also_what_was_never_switched_on_and_shows_where_things_were()
    {
        using Host host = HostWithTemplates();
        SceneObject shot = GameObjectSpawner.Get("Shot", EPool.Projectile);
        GameObjectSpawner.Get("Shot", EPool.Projectile);
        shot.Position = new Vector2(4, 1);
        shot.SetActive(true);

        GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: true);

        Assert.Equal((2, 0), (host.Copies.CountFree("Shot"), host.Copies.CountInUse("Shot")));
        Assert.Equal(new Vector2(4, 1), Scenes.Lasting.FindBelow<Flash>()!.Position);

        // The effect itself is one of the things that are cleared now.
        GameObjectSpawner.ClearPool(EPool.Temporary, useEffect: true);
        Assert.Equal(new Vector2(4, 1), Scenes.Lasting.FindBelow<Flash>()!.Position);
    }

    [Fact]
    public void A_kind_goes_as_a_whole_and_the_first_one_to_ask_decides_it()
    {
        using Host host = HostWithTemplates();
        GameObjectSpawner.Get("VFX_Flash", EPool.Permanent);
        GameObjectSpawner.Get("VFX_Flash", EPool.Temporary);
        SceneObject enemy = GameObjectSpawner.Get("Enemy");

        GameObjectSpawner.Destroy(everything: false);
        Assert.Equal(2, host.Copies.CountInUse("VFX_Flash"));
        Assert.False(enemy.IsAlive);

        Scenes.Open("Next");
        host.Frame();
        host.Frame();
        Assert.Equal(0, host.Copies.CountInUse("VFX_Flash"));
    }

    [Fact]
    public void A_late_return_leaves_the_next_life_of_a_copy_alone()
    {
        using Host host = HostWithTemplates();
        SceneObject copy = PoolManager.Spawn("Shot");
        PoolManager.Despawn(copy, 0.2f);
        copy.SetActive(false);
        Assert.Same(copy, PoolManager.Spawn("Shot"));

        host.Run(0.3);
        Assert.True(copy.IsActive);

        PoolManager.Despawn(copy, 0.2f);
        host.Run(0.3);
        Assert.False(copy.IsActive);
    }

    [Fact]
    public void An_effect_follows_its_target_until_that_goes()
    {
        using Host host = HostWithTemplates();
        SceneObject target = Scenes.Current.Add(new SceneObject { Position = new Vector2(1, 0) });
        var flash = GameObjectSpawner.Get<Flash>("VFX_Flash");
        flash.Length = 10;
        flash.Active(new Vector2(1, 2)).SetParent(target);
        flash.Object.LocalScale = new Vector2(3);

        target.Position = new Vector2(5, 0);
        host.Run(0.1);
        Assert.Equal(new Vector2(5, 2), flash.Position);

        target.Destroy();
        host.Run(0.1);
        Assert.True(flash.Object.IsActive);
        flash.Deactivate();
        Assert.Equal(Vector2.One, flash.Object.LocalScale);
    }

    [Fact]
    public void A_container_uses_its_elements_again_and_forgets_destroyed_ones()
    {
        using Host host = new();
        UIPoolHandler pool = new(Scenes.Current, () => new SceneObject("Row"), () => new SceneObject("Line"));
        SceneObject first = pool.Get();
        SceneObject second = pool.Get(1);
        Assert.Equal(["Row0", "Line1"], new[] { first.Name, second.Name });

        pool.Clear();
        Assert.Same(first, pool.Get(1));

        second.Destroy();
        Assert.NotSame(second, pool.Get());
    }

    [Fact]
    public void A_template_that_failed_once_is_tried_again()
    {
        using Host host = new();
        int tries = 0;
        host.Templates.Add("Flaky", () => ++tries == 1 ? throw new InvalidOperationException() : new SceneObject(), isReused: true);

        Assert.Throws<InvalidOperationException>(() => GameObjectSpawner.Get("Flaky"));
        Assert.NotNull(GameObjectSpawner.Get("Flaky"));
    }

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

        public override bool IsUsing() => Clock.Now < end;

        protected override void OnEnabled() => end = Clock.Now + Length;
    }
}
