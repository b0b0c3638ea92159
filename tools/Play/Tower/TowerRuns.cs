using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Modes;

namespace Play;

/// <summary>Prepares players for the tower and takes them into its floors. Floors are counted from 0.</summary>
public static class TowerRuns
{
    private const int Offered = 3;
    private const int LastWorld = 10;

    /// <summary>Turns a fresh save into that of a player who can just beat the campaign's enemies of the floor's level.</summary>
    public static void Strengthen(Host host, int floor)
    {
        int level = host.Get<TowerDungeonTable>().Floors.GetStage(floor).LevelEnemyStage;
        if (level > 30)
            PreparedSave.Apply(host, Math.Min(level / 20, LastWorld));
        else
            EventStrength.InFirstWorld(level / 10, hero: level * level / 90 + level * 3 / 10, gun: Math.Min(level / 2, 10)).Apply(host);
    }

    /// <summary>Replaces the wishlist by five cards, each the first of its offer.</summary>
    public static void PickAnyCards(Host host)
    {
        TowerService tower = host.Get<TowerService>();
        host.Get<TowerGameSaves>().WishlistBuff.Clear();
        while (tower.CanPick)
            tower.Pick(tower.DrawOffer(Offered)[0].Type);
    }

    /// <summary>Starts a floor, locked or not, from wherever the menu is.</summary>
    public static TowerGameController Start(HeadlessGame game, int floor)
    {
        game.Host.Get<TowerService>().Start(floor);
        game.Host.RunUntil(static () => HeadlessGame.Battle != null);
        return (TowerGameController)HeadlessGame.Battle!;
    }

    /// <summary>Kills the enemies that have begun to act, and puts the hero into the portal once it is open. Call once before each frame.</summary>
    public static void Rush(BaseGameplayController battle)
    {
        foreach (ActorBase enemy in battle.GetEnemySpawnHandler().Enemies.Where(static enemy => enemy.IsActivated).ToArray())
            enemy.HealthHandler?.SetHealth(0);
        if (battle is { Portal.IsOpen: true, IsFinished: false } && battle.GetMainActor() is { IsEnabled: true } hero
            && hero.Position - battle.Portal.Position is not { X: > -0.5f and < 0.5f, Y: < 1.5f })
            hero.SetPosition(battle.Portal.Position);
    }

    /// <summary>A game on the home screen, with the strength of a floor.</summary>
    public static HeadlessGame Prepare(int floor, int seed)
    {
        HeadlessGame game = new(new HostOptions { Seed = (ulong)seed });
        Strengthen(game.Host, floor);
        game.GoHome();
        return game;
    }
}
