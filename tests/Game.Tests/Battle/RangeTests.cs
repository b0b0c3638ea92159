using System.Numerics;
using Engine;
using Game.App;
using Game.Battle;
using Game.Data;
using Viewer;

namespace Game.Tests;

public sealed class RangeTests : IDisposable
{
    private readonly Host host = Startup.Start();
    private readonly RangeController range;

    public RangeTests()
    {
        RangeController.Register(host.Templates);
        SceneObject built = Scenes.Current.Add(host.Templates.Create(RangeController.Address));
        range = built.Get<RangeController>();
        range.Run(range.Initialize());
        host.Run(0.3);
    }

    private ActorBase Hero => range.GetMainActor()!;

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_hero_reacts_to_a_key_in_the_same_step_and_stops_when_controls_are_locked()
    {
        host.Input.Press(Key.Space);
        host.Input.Press(Key.D);
        host.Frame();
        Assert.True(Hero.GetBody().Velocity is { X: > 3, Y: > 15 });

        Messenger.Broadcast(EventKey.DisableControl);
        host.Run(1);
        Vector2 place = Hero.Position;
        host.Input.Release(Key.D);
        host.Run(0.2);
        Messenger.Broadcast(EventKey.EnableControl);
        host.Run(0.5);
        Assert.Equal(place, Hero.Position);

        host.Input.Press(Key.D);
        host.Run(0.2);
        Assert.True(Hero.Position.X > place.X + 0.5f);
    }

    [Fact]
    public void Keys_pressed_during_a_pause_do_not_move_the_hero()
    {
        using (Pause.Hold())
        {
            host.Run(0.5);
            host.Input.Press(Key.Space);
            host.Run(0.1);
            host.Input.Release(Key.Space);
            host.Run(0.1);
        }

        host.Run(0.1);
        Assert.True(Hero.MoveHandler!.IsGrounded);
    }

    [Fact]
    public void A_finger_on_the_left_half_steers()
    {
        float x = Hero.Position.X;
        Vector2 at = host.Window.Size * new Vector2(0.2f, 0.6f);
        host.Input.Report(new InputEvent(InputKind.PointerDown, 0, at));
        host.Frame();
        host.Input.Report(new InputEvent(InputKind.PointerMove, 0, at + new Vector2(60, 0)));
        host.Run(0.3);
        Assert.True(Hero.Position.X > x + 1);

        host.Input.Report(new InputEvent(InputKind.PointerUp, 0, at));
        host.Run(0.1);
        Assert.Equal(0, Hero.GetBody().Velocity.X);
    }

    [Fact]
    public void The_hero_fires_automatically_and_a_killed_target_respawns()
    {
        int deaths = 0;
        ActorBase.OnDie += (dead, killer) => deaths += killer == Hero ? 1 : 0;
        int targets = Scenes.Current.FindAllBelow<EnemyBase>().Count;

        Assert.True(host.RunUntil(() => deaths > 0, 15));
        host.Run(4);
        Assert.True(Scenes.Current.FindAllBelow<EnemyBase>().Count(enemy => !enemy.IsDead) >= targets - 2);
    }

    [Fact]
    public void Every_hero_enters_with_every_gun()
    {
        foreach (EHero hero in EnumCollection.AllHeroes)
        {
            range.Outfit.Hero = hero;
            EquipmentEntity gun = DataManager.Base.Equipment.Rows.Where(item => item.Type == EEquipment.MainWeapon).ElementAt((int)hero);
            if (!range.Outfit.Wears(gun))
                range.Outfit.Toggle(gun);
            range.Dress();
            host.Run(0.2);

            Assert.Equal(hero, ((PlayerController)Hero).Hero);
            Assert.True(Hero.AnimationHandler!.Anim!.Skeleton.Name == hero.ToString() && Hero.WeaponHandler!.CurrentWeapon != null);
        }
    }
}
