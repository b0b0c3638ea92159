using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class ImpactStatusTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly PlayerController hero;

    public ImpactStatusTests()
    {
        hero = arena.AddHero();
        hero.SetBaseStat(StatKey.CritRate, 0);
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void Shock_spreads_to_neighbours_with_less_damage()
    {
        Character[] row = [.. Enumerable.Range(3, 4).Select(x => arena.AddEnemy(x, 1000))];
        row[1].Tagger.AddTag(ETag.Immune);

        Hit(row[0], new ElectricImpactStatusHandler { Range = new("", 6), Damage = new("", "1;0.5") });
        arena.Host.Run(0.2);

        float damage = hero.GetStatValue(StatKey.Dmg);
        Assert.Equal([(int)damage, 0, (int)(damage / 2), 0], row.Select(one => (int)MathF.Round(1000 - one.GetHealthPoint())));
    }

    [Theory]
    [InlineData(EStatus.Freeze)]
    [InlineData(EStatus.Seduce)]
    public void Ice_and_seduction_slow_for_a_while(EStatus status)
    {
        (ValueConfigSearch duration, ValueConfigSearch slow) = (new("", 1), new("", -0.5f));
        Character enemy = arena.AddEnemy();
        enemy.SetBaseStat(StatKey.SpeedMove, 4);
        Hit(enemy, status == EStatus.Freeze
            ? new FreezeImpactStatusHandler { StatusDuration = duration, SlowRate = slow }
            : new SeduceImpactStatusHandler { StatusDuration = duration, SlowRate = slow });
        Assert.Equal(2, enemy.GetStatValue(StatKey.SpeedMove));

        arena.Host.Run(1.1);
        Assert.Equal(4, enemy.GetStatValue(StatKey.SpeedMove));
    }

    [Fact]
    public void A_push_throws_an_enemy_back()
    {
        Character enemy = arena.AddEnemy();
        Hit(enemy, new KnockbackImpactStatusHandler { Power = new("", 6), DirectionMultiplier = Vector2.UnitX });
        arena.Host.Run(0.3);
        Assert.True(enemy.Position.X > 3.3f);
    }

    [Theory]
    [InlineData(3, 1, 18.4f, false)]
    [InlineData(-3, 1, 18.4f, true)]
    [InlineData(0, 1, 90, false)]
    public void A_view_points_where_its_holder_aims(float x, float y, float angle, bool facesLeft)
    {
        SceneObject flash = new() { Components = [new Particles()] };
        SceneObject barrel = new() { Components = [new SpriteGraphic("guns/RifleGun")], Children = [flash] };
        Weapon view = new();
        Scenes.Current.Add(new SceneObject { Components = [view], Children = [barrel] });
        view.SetUp(hero, Guns.Get("RifleGun"));
        view.DefaultPosition = new Vector2(1, 1);

        view.Rotate(new Vector2(x, y));
        view.Flip(x);
        view.PlayTriggerImpact(0.2f, 0.1f);
        arena.Host.Run(0.3);

        Assert.Equal((angle, facesLeft), (MathF.Round(barrel.LocalRotation, 1), view.Object.FacesLeft));
        Assert.Same(flash, view.GetShootPoint());
        Assert.Equal(hero.WeaponHandler!.Object.DrawPosition + Vector2.One, view.Position);
        Assert.Equal(Vector2.Zero, barrel.LocalPosition);
    }

    private void Hit(Character enemy, ImpactStatusHandler status)
    {
        SmallBullet bullet = new();
        InstantImpactHandler impact = new();
        Scenes.Current.Add(new SceneObject { LocalPosition = enemy.GetMidPos(), Components = [bullet, new NullMoveHandler(), new Sensor(), impact, status] });
        bullet.SetUp(Guns.Get("RifleGun").SetUp(hero), enemy.GetMidPos(), Vector2.UnitX, 0, null, 0);
        bullet.DmgStat = new Stat(0);
        impact.Impact(enemy);
    }
}
