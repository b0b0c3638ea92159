/*
 * Describes three bosses as skeletons and adds their factory methods to BossFigures.All. Each
 * factory mixes clips from BossClips with its own, whose keys are times in seconds paired with
 * values. Where a clip is built on Blow, EndOf and STRIKE from EnemyClips, a single warning time
 * sets its swings, length and attack event, so that number has to change everywhere in the clip at
 * once. Heave, Tucked and Paddling each serve several clips that differ in little more than
 * numbers.
 */
using Engine;
using static Game.Visuals.EnemyClips;

namespace Game.Visuals;

/// <summary>The bosses of Amber Gulch.</summary>
internal static class World2BossFigures
{
    /// <summary>
    /// Names the event that marks a blow. Clips built on Blow place it STRIKE / 2 after the
    /// warning, while the roll, the landing and the shake set its time by hand. STRIKE is a length
    /// of time from EnemyClips and differs from this name only in case.
    /// </summary>
    private const string Strike = "attack_tracking";

    public static void Register()
    {
        // While he rolls, the torso turns evenly to 360 at 1.099, just short of the 1.1 cycle, so
        // the jump back to 0 takes a thousandth of a second and does not show as a backward spin.
        // The end of the pour is mixed over no time, so it has to begin at torso 54 and head 18,
        // exactly where its start stops.
        BossFigures.All.Add("Jugbelly", Jugbelly);
        // The bloom clip lasts long past its blow: the flower is gone by 1.04, stays away until
        // 3.4 and regrows by 3.8, so she is without it after the throw. The bristle clip has keys
        // for the spines alone, which lets it run over another clip without disturbing that pose.
        BossFigures.All.Add("Saguarra", Saguarra);
        // The boulder vanishes within 0.04 of the warning's end and starts to regrow at 1.6, so
        // EndOf(1.2f) has to be later than that. In the shake, swing i reaches i * 0.9 to
        // alternating sides, from 0.9 at 0.1 seconds up to 10.8 at 1.2. Its event at 1 meets both
        // the end of the warning and the top of the boulder's hop.
        BossFigures.All.Add("Mesadon", Mesadon);
    }

    /// <summary>Heaves pots out of his mouth, tucks all in to roll, and bows to pour.</summary>
    private static Skeleton Jugbelly() => BossFigures.Boss("Jugbelly", "boss-jugbelly",
    [
        BossClips.Idle().Turn("pots", (0.2f, -3), (1.2f, 3)),
        BossClips.Move(),
        BossClips.Appear(raise: 40),
        Heave("attack/combo_1", 0.9f).Warned(0.9f),
        Heave("attack/combo_2", 0.48f),
        Tucked(Clip.Once("roll/start", 1), from: 0.55f, to: 0.95f)
            .Turn("torso", (0, 0), (0.2f, 9), (0.45f, -16), (0.7f, -24), (1, 0, Pace.Rush))
            .Event(0.95f, Strike)
            .Warned(0.95f),
        Tucked(Clip.Cycle("roll", 1.1f), from: 0, to: 0)
            .Turn("torso", (0, 0, Pace.Even), (1.099f, 360, Pace.Even))
            .Squash("torso", (0, 1))
            .Event(0.2f, "step")
            .Event(0.75f, "step")
            .MixedOver(0),
        Tucked(Clip.Once("roll/end", 0.6f), from: 0.25f, to: 0)
            .Turn("torso", (0, 20), (0.2f, -10), (0.4f, 5), (0.6f, 0))
            .MixedOver(0),
        Clip.Once("pour/start", 1)
            .Turn("torso", (0, 0), (0.35f, -12), (0.85f, 50), (1, 54))
            .Turn("head", (0, 0), (0.35f, -6), (1, 18))
            .Turn("arm.front", (0, 0), (0.8f, 40))
            .Turn("arm.back", (0, 0), (0.8f, -50))
            .Up("pots", (0.6f, 0), (1, 40))
            .Warned(1),
        Clip.Once("pour/end", 0.7f)
            .Turn("torso", (0, 54), (0.15f, 60), (0.5f, -8), (0.7f, 0))
            .Turn("head", (0, 18), (0.5f, -6), (0.7f, 0))
            .Show("pots", (0, ""), (0.6f, "pots"))
            .MixedOver(0),
    ], [new Lag("arm.front", Swings: 4, Damping: 0.5f), new Lag("arm.back", Swings: 4, Damping: 0.5f)]);

    /// <summary>
    /// Squash and size rest at 1 and the other motions at 0, hence the explicit rest values. The
    /// warning mark is left to the caller: the first combo adds it, and the quick second one, at
    /// 0.48, goes without.
    /// </summary>
    private static Clip Heave(string name, float warning) => Clip.Once(name, EndOf(warning))
        .Squash("torso", Blow(warning, 1.13f, 0.9f, rest: 1))
        .Up("head", Blow(warning, -16, 22))
        .Up("pots", Blow(warning, -26, 30))
        .Turn("arm.front", Blow(warning, -14, 44))
        .Turn("arm.back", Blow(warning, 14, -44))
        .Size("heart", Blow(warning, 1.25f, 0.95f, rest: 1))
        .Event(warning + STRIKE / 2, Strike)
        .MixedOver(0.1f);

    /// <summary>Neck, handles and legs are out at one time and inside the belly at the other.</summary>
    private static Clip Tucked(Clip clip, float from, float to)
    {
        // All five bones share the same keys, so they slip in and out together.
        foreach (string bone in (string[])["head", "arm.front", "arm.back", "leg.front", "leg.back"])
            clip.Size(bone, Keys(1, 0));
        // The torso sinks by 20 over the same span, to take up the height lost with the legs.
        return clip.Up("torso", Keys(0, -20));

        // Takes from as the time when the limbs are out and to as the time when they are in;
        // sorting lets either come first. From 0.55 to 0.95 gives (0.55, 1), (0.95, 0) and tucks
        // them in, while from 0.25 to 0 gives (0, 0), (0.25, 1) and lets them out. Equal times
        // would set two values at one moment, so they mean tucked for the whole clip.
        PoseKey[] Keys(float outside, float inside) =>
            from == to ? [(0, inside)] : [.. new PoseKey[] { (from, outside), (to, inside) }.OrderBy(key => key.Time)];
    }

    /// <summary>Opens her arms for the needles, bows to throw her bloom, and bristles on top of either.</summary>
    private static Skeleton Saguarra() => BossFigures.Boss("Saguarra", "boss-saguarra",
    [
        BossClips.Idle(2.4f).Turn("torso", (0, -2), (1.2f, 2)).Turn("bloom", (0.2f, -6), (1.4f, 6)),
        BossClips.Move(),
        Clip.Once("appear", 1.1f)
            .Tall("root", (0, 0), (0.45f, 1.12f, Pace.Brake), (0.7f, 0.96f), (0.9f, 1))
            .Size("arm.front", (0.3f, 0), (0.6f, 1, Pace.Beyond))
            .Size("arm.back", (0.4f, 0), (0.7f, 1, Pace.Beyond))
            .Size("bloom", (0.65f, 0), (1, 1, Pace.Beyond))
            .Event(0.1f, "land")
            .MixedOver(0),
        Clip.Once("attack/combo_1", EndOf(0.8f))
            .Turn("arm.front", Blow(0.8f, 14, -34))
            .Turn("arm.back", Blow(0.8f, -14, 40))
            .Turn("torso", Blow(0.8f, -8, 7))
            .Size("heart", Blow(0.8f, 1.5f, 0.9f, rest: 1))
            .Straining("torso", 0.8f)
            .Event(0.8f + STRIKE / 2, Strike)
            .Warned(0.8f),
        Clip.Once("bloom", 3.8f)
            .Turn("torso", Blow(1, -16, 30))
            .Turn("head", Blow(1, -14, 34))
            .Turn("arm.front", Blow(1, -20, 10))
            .Turn("arm.back", Blow(1, -10, 30))
            .Size("bloom", (0, 1), (1, 1.35f), (1.04f, 0, Pace.Jump), (3.4f, 0), (3.8f, 1, Pace.Beyond))
            .Event(1 + STRIKE / 2, Strike)
            .Warned(1),
        Clip.Once("bristle", 0.8f)
            .Show("spines", (0, "spines"), (0.7f, ""))
            .Size("spines", (0, 0.6f), (0.15f, 1, Pace.Beyond), (0.3f, 0.96f), (0.4f, 1.04f), (0.5f, 0.96f), (0.7f, 1.25f))
            .MixedOver(0),
    ], [new Lag("bloom", Swings: 3, Damping: 0.25f)]);

    /// <summary>Rears to hurl its boulder, pulls its legs in while it hangs, and shakes like a wet dog.</summary>
    private static Skeleton Mesadon() => BossFigures.Boss("Mesadon", "boss-mesadon",
    [
        Clip.Cycle("idle", 3).Squash("torso", (0, 1), (1.5f, 1.015f)).Turn("head", (0.2f, -3), (1.7f, 4)).Turn("boulder", (0, -2), (1.5f, 2)).Beat(3).MixedOver(0.2f),
        BossClips.Move(1.2f),
        BossClips.Appear(raise: 20),
        Clip.Once("attack/combo_1", EndOf(1.2f))
            .Turn("torso", Blow(1.2f, -15, 3))
            .Up("torso", Blow(1.2f, 26, 4))
            .Turn("head", Blow(1.2f, -18, 16))
            .Turn("arm.front", Blow(1.2f, -34, 0))
            .Turn("arm.back", Blow(1.2f, -22, 0))
            .Forth("boulder", Blow(1.2f, -56, 40))
            .Size("boulder", (0, 1), (1.2f, 1.2f), (1.24f, 0, Pace.Jump), (1.6f, 0), (EndOf(1.2f), 1))
            .Straining("torso", 1.2f)
            .Event(1.2f + STRIKE / 2, Strike)
            .Warned(1.2f),
        Clip.Once("jump/start", 0.95f)
            .Up("torso", (0, 0), (0.7f, -34), (0.85f, -36), (0.95f, 10, Pace.Rush))
            .Forth("head", (0, 0), (0.7f, -56), (0.95f, 0))
            .Squash("root", (0, 1), (0.85f, 1.1f), (0.95f, 0.92f, Pace.Rush))
            .Event(0.9f, "jump_tracking")
            .Warned(0.85f),
        Paddling("jump/highest", 0.4f, head: 16),
        Paddling("jump/down", 0.2f, head: -24),
        Clip.Once("jump/grounding", 0.7f)
            .Squash("root", (0, 1.2f), (0.08f, 1.22f), (0.26f, 0.96f), (0.45f, 1.02f), (0.6f, 1))
            .Up("boulder", (0, 0), (0.2f, 60, Pace.Brake), (0.42f, 0, Pace.Rush))
            .Turn("head", (0, 0), (0.1f, 18), (0.4f, -3), (0.7f, 0))
            .Event(0, Strike)
            .MixedOver(0),
        Clip.Once("shake", 1.7f)
            .Turn("torso", [(0, 0), .. Enumerable.Range(1, 12).Select(i => new PoseKey(i * 0.1f, (i % 2 == 0 ? 1 : -1) * i * 0.9f)), (1.7f, 0)])
            .Up("torso", (0, 0), (1.2f, 14), (1.7f, 0))
            .Forth("head", (0, 0), (0.4f, -60), (1.2f, -60), (1.5f, 0))
            .Up("boulder", (0.5f, 0), (0.65f, 14), (0.8f, 0), (1, 50), (1.3f, 0, Pace.Rush))
            .Event(1, Strike)
            .Warned(1),
    ], [new Lag("head", Swings: 3, Damping: 0.5f)]);

    /// <summary>
    /// Front and back limbs swap angles at half the cycle, so they paddle in turn, and the wrap to
    /// the first key closes the loop. Fewer seconds mean faster paddling: 0.2 on the way down is
    /// twice the speed of 0.4 at the top. The head has one key and keeps its tilt.
    /// </summary>
    private static Clip Paddling(string name, float seconds, float head) => Clip.Cycle(name, seconds)
        .Turn("arm.front", (0, -24), (seconds / 2, 14))
        .Turn("arm.back", (0, 14), (seconds / 2, -24))
        .Turn("leg.front", (0, 24), (seconds / 2, -10))
        .Turn("leg.back", (0, -10), (seconds / 2, 24))
        .Turn("head", (0, head))
        .MixedOver(0.1f);
}
