/*
 * Plays a scripted fight as a coroutine-like task: the hero runs in, and then each gun gets one
 * pass of the loop, with an enemy walking on, three shots and a burst of coins. Movements and the
 * first two shots run beside the script, while the waits and the awaited last shot set its pace.
 */
using System.Numerics;
using Game.Core;

namespace Game.Online;

/// <summary>The hero runs in and shoots three enemies, each with another gun.</summary>
internal sealed class HeroAdClip() : DemoAdClip(world: 1)
{
    private static readonly string[] Guns = ["RifleGun", "IcyGun", "FireGun"];

    public override string Headline => LocalizeKey.AdKey._Hero;

    protected override async Task Play()
    {
        Figure hero = Actor("NormalHero", -5.2f, "run/fight");
        hero.Wear(Guns[0]);
        Move(hero.Object, new Vector2(-2.4f, 0), 0.7f).Then(() => hero.Play(0, "idle/fight", loops: true));

        foreach (string gun in Guns)
        {
            Figure enemy = Actor("Mossback", 5.2f, "move", size: 1.15f);
            Move(enemy.Object, new Vector2(1.8f, 0), 1.35f);
            await Wait(0.7f);

            hero.Wear(gun);
            for (int shot = 0; shot < 2; shot++)
            {
                Run(Shoot(hero, gun, enemy));
                await Wait(0.2f);
            }

            // Awaited, unlike the first two, so the enemy stays on stage until this shot lands. A
            // pass thus lasts 0.7 + 2 × 0.2 = 1.1 seconds plus one flight, and three passes have
            // to fit into the panel's 6 seconds.
            await Shoot(hero, gun, enemy);
            Defeat(enemy);
        }

        hero.Play(0, "win", loops: true);
    }

    private void Defeat(Figure enemy)
    {
        Vector2 middle = enemy.Object.LocalPosition + new Vector2(0, 0.6f);
        enemy.Object.SetActive(false);
        for (int coin = 0; coin < 4; coin++)
            Toss("pickups/coin", middle, middle.X + Dice.Range(-1.6f, 1.6f), size: 0.8f, arc: Dice.Range(0.9f, 1.7f));
        Explode(middle, 1);
    }
}
