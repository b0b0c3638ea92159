/*
 * Drops a chest between two heroes, opens it and throws its pieces out one at a time while the
 * heroes cheer; Play returns after the last piece.
 */
using System.Numerics;
using Game.Core;

namespace Game.Online;

/// <summary>A golden chest lands between two heroes and bursts open with gold and gems.</summary>
internal sealed class ChestAdClip() : DemoAdClip(world: 10)
{
    private const int Pieces = 36;

    public override string Headline => LocalizeKey.AdKey._Chest;

    protected override async Task Play()
    {
        Figure chest = Actor("GoldChest", 0, "idle", size: 1.15f);
        Figure[] heroes = [Actor("FrozenHero", -3.2f, "idle/normal"), Actor("CowboyHero", 3.2f, "idle/normal")];
        heroes[0].Wear("IcyGun");
        heroes[1].Wear("RifleGun");
        chest.Object.LocalPosition = new Vector2(0, 4);
        // Awaited so that the quake comes with the landing, not during the fall.
        await Until(Move(chest.Object, Vector2.Zero, 0.5f).With(Ease.InQuad));
        Quake();
        await Wait(0.5f);

        chest.Play(0, "open");
        chest.Queue(0, "open_idle", loops: true);
        await Wait(0.75f);

        Array.ForEach(heroes, static hero => hero.Play(0, "win", loops: true));
        for (int piece = 0; piece < Pieces; piece++)
        {
            // Even pieces fly to the right and odd ones to the left.
            float x = Dice.Range(0.9f, 2.4f) * (piece % 2 == 0 ? 1 : -1);
            // Every third piece is a gem, 12 of the 36. Gems change sides in turn: piece 0 goes
            // right, piece 3 left.
            Toss(piece % 3 == 0 ? "icons/gem" : "icons/gold", new Vector2(0, 0.9f), x, size: 0.32f, arc: Dice.Range(1.2f, 2.2f));
            await Wait(0.09f);
        }
    }
}
