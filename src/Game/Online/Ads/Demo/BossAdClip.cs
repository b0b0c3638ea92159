/*
 * Scripts a short fight as one sequence: the boss lands, sends a wave, the hero jumps it and
 * shoots back. Moves wrapped in Until hold the script, the others run beside it. Play ends in an
 * endless loop, so it has to be stopped from outside.
 */
using System.Numerics;
using Game.Core;

namespace Game.Online;

/// <summary>A boss drops in and slams the floor; the hero jumps over its shock wave and fires back.</summary>
internal sealed class BossAdClip() : DemoAdClip(world: 4)
{
    private const string Gun = "GatlingGun";
    private const float HeroX = -2.9f;
    private const float BossX = 2.3f;

    public override string Headline => LocalizeKey.AdKey._Boss;

    protected override async Task Play()
    {
        Figure boss = Actor("Elderknot", BossX, "jump/down", size: 0.7f);
        Figure hero = Actor("NinjaHero", HeroX, "idle/fight", size: 0.8f);
        hero.Wear(Gun);
        boss.Object.LocalPosition = new Vector2(BossX, 4);
        await Until(Move(boss.Object, new Vector2(BossX, 0), 0.45f).With(Ease.InQuad));
        Quake();
        boss.Play(0, "jump/grounding");
        boss.Queue(0, "attack/combo_1");
        boss.Queue(0, "idle", loops: true);
        await Wait(1.5f);

        Quake();
        SceneObject wave = Picture("effects/shot.enemy.big", new Vector2(BossX - 1.2f, 0.3f), 0.8f);
        wave.FacesLeft = true;
        // Not awaited, so the jump can overlap it. At even speed the wave covers the 4 units to
        // the hero in 4 / 7.1 * 1.3 = 0.73 seconds, within the jump from 0.35 to 1.15.
        Move(wave, new Vector2(-6, 0.3f), 1.3f);
        await Wait(0.35f);
        hero.Play(0, "jump/double");
        await Until(Move(hero.Object, new Vector2(HeroX + 0.4f, 0), 0.8f, arc: 1.3f));

        hero.Play(0, "idle/fight", loops: true);
        boss.Play(0, "strum");
        while (true)
        {
            // Not awaited either: 0.22 seconds separate the starts of two shots, however long each
            // takes.
            Run(Shoot(hero, Gun, boss));
            await Wait(0.22f);
        }
    }
}
