/*
 * Builds the skeletons of five enemies whose attacks wind up and then burst forward. Each builder
 * fixes one warning time, layers its own tracks over EnemyClips.Attack and passes that same time
 * on, so the pose and the cut of the attack agree. Four of them hand the attack, an idle, a move
 * and a Lag to Lump. Cloverling lists its own parts and clips instead, because it rolls and
 * everything it has must hang on a turning ball.
 */
using System.Numerics;
using Engine;
using static Game.Visuals.EnemyFigures;

namespace Game.Visuals;

/// <summary>Enemies that damage the hero by touch.</summary>
internal static partial class World1EnemyFigures
{
    /// <summary>Leans back and butts.</summary>
    private static Skeleton Mossback(string name, string drawing)
    {
        const float warning = 0.45f;
        // In Blow the first value is the wind-up and the second the strike: the body goes 10 back,
        // then 26 forward. The foot has 0 as its first value, so it stays planted through the
        // warning and steps out only with the butt.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -13, 16))
            .Forth("body", EnemyClips.Blow(warning, -10, 26))
            .Squash("body", EnemyClips.Blow(warning, 1.08f, 0.95f, rest: 1))
            .Up("foot.front", EnemyClips.Blow(warning, 0, 9))
            .Forth("foot.front", EnemyClips.Blow(warning, 0, 12));

        // Name and drawing come from the caller, so several enemies can share these motions. Each
        // drawing has to bring the parts "body", "foot.front" and "sprout".
        return Lump(name, drawing, warning, attack,
            EnemyClips.Idle().Turn("sprout", (0.1f, -6), (0.8f, 6)),
            EnemyClips.Move(),
            new Lag("sprout", Swings: 3.5f, Damping: 0.2f));
    }

    /// <summary>Three heads that nod as they like, and burst apart.</summary>
    private static Skeleton Cloverhead()
    {
        const float warning = 0.5f;
        // The top head is flung up and forward while the back one goes the other way, 8 then -16,
        // and this opposition makes them burst apart.
        Clip attack = EnemyClips.Attack(warning)
            .Squash("body", EnemyClips.Blow(warning, 1.12f, 0.95f, rest: 1))
            .Forth("body", EnemyClips.Blow(warning, -4, 16))
            .Up("lump.top", EnemyClips.Blow(warning, -12, 26))
            .Turn("lump.top", EnemyClips.Blow(warning, -4, 14))
            .Forth("lump.back", EnemyClips.Blow(warning, 8, -16))
            .Turn("lump.back", EnemyClips.Blow(warning, 4, -14));

        // The top and back heads have the same 0.7 s between their idle keys but start 0.2 s
        // apart, so they do not nod together. In the move the top head bounces twice per cycle,
        // with peaks at 0.19 and 0.47 s.
        return Lump("Cloverhead", "enemy-cloverhead", warning, attack,
            EnemyClips.Idle()
                .Turn("lump.top", (0.2f, -5), (0.9f, 5))
                .Up("lump.top", (0, 0), (0.7f, -3))
                .Turn("lump.back", (0.4f, -4), (1.1f, 4)),
            EnemyClips.Move(tilt: 3)
                .Turn("lump.top", (0.1f, -9), (0.38f, 9))
                .Up("lump.top", (0.05f, 0), (0.19f, 7), (0.33f, 0), (0.47f, 7))
                .Turn("lump.back", (0.12f, 6), (0.4f, -6)),
            new Lag("lump.top", Swings: 3.5f, Damping: 0.4f));
    }

    /// <summary>One of the three heads on its own: it rolls, and looks up when it stops.</summary>
    private static Skeleton Cloverling()
    {
        // Height of the ball's centre above the root. Turning the bone there rolls the head about
        // its middle instead of swinging it around the ground. The place of the eyes is worked out
        // from it as well, (2, 36).
        const float radius = 38;
        const float warning = 0.4f;
        // The squash is on the root and not on the ball, so it keeps pressing towards the ground
        // however far the ball has turned.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("ball", EnemyClips.Blow(warning, -40, 60))
            .Up("ball", EnemyClips.Blow(warning, -4, 20))
            .Forth("ball", EnemyClips.Blow(warning, -10, 24))
            .Squash("root", EnemyClips.Blow(warning, 1.14f, 0.94f, rest: 1));

        // The head and eyes are borrowed from the Cloverhead drawing and hung anew under "ball",
        // so they turn with it. The roll reaches 360 degrees at 0.6999 s, just short of the 0.7 s
        // cycle, because a key at the very end would meet the one at 0; as 360 and 0 look alike,
        // the loop shows no seam.
        return new Skeleton("Cloverling",
        [
            Spot("ball", Skeleton.ROOT, new(0, radius)),
            .. Skin.Take("enemy-cloverhead", "lump.top", "body").Select(part => new SkinPart(part.Sprite, "lump.top", "body") { Parent = "ball", Place = Vector2.Zero }),
            .. Skin.Take("enemy-cloverhead", "eyes.top", "eyes").Select(part => new SkinPart(part.Sprite, "eyes.top", "eyes") { Parent = "ball", Place = new Vector2(2, radius - 2) }),
        ], clips:
        [
            Clip.Cycle("idle", 1.2f).Squash("root", (0, 1), (0.6f, 1.05f)).Turn("ball", (0, -6), (0.6f, 6)),
            Clip.Cycle("move", 0.7f)
                .Turn("ball", (0, 0, Pace.Even), (0.6999f, 360, Pace.Even))
                .Up("ball", (0, 0), (0.17f, 7), (0.35f, 0), (0.52f, 7))
                .MixedOver(0),
            .. EnemyClips.InPieces(attack, warning, "ball"),
            Clip.Once("get_hit", 0.22f).Squash("root", (0, 1), (0.05f, 0.88f, Pace.Brake), (0.13f, 1.08f), (0.22f, 1)).Added().MixedOver(0),
            EnemyClips.Die(),
            Clip.Once("appear", 0.5f).Up("ball", (0, 0), (0.22f, 90, Pace.Brake), (0.42f, 0, Pace.Rush)).Turn("ball", (0, -360), (0.42f, 0)).MixedOver(0),
        ]);
    }

    /// <summary>Scrapes the ground and leans back, then puts its head down and is off.</summary>
    private static Skeleton Roothorn()
    {
        const float warning = 0.6f;
        // The front foot scrapes twice: lifted forward at 0.12 and 0.32 s, dragged back along the
        // ground to -16 at 0.2 and 0.4 s, where the "scrape" events fall. Move those times
        // together. The keys up to 0.52 s are fixed and must stay before the push-off at warning +
        // 0.08, which is 0.68 s. The spines turn against the head, a little less from one to the
        // next.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("body", EnemyClips.Blow(warning, -12, 5))
            .Forth("body", EnemyClips.Blow(warning, -18, 30))
            .Squash("body", EnemyClips.Blow(warning, 0.97f, 1.06f, rest: 1))
            .Turn("head", EnemyClips.Blow(warning, -26, 14))
            .Forth("head", EnemyClips.Blow(warning, -4, 8))
            .Forth("foot.front", (0, 0), (0.12f, 14), (0.2f, -16, Pace.Rush), (0.32f, 14), (0.4f, -16, Pace.Rush), (0.52f, 6), (warning + 0.08f, -20), (1.23f, 0))
            .Up("foot.front", (0, 0), (0.12f, 10), (0.2f, 0), (0.32f, 10), (0.4f, 0), (0.52f, 6), (warning + 0.08f, 6), (1.23f, 0))
            .Turn("spine.1", EnemyClips.Blow(warning, 22, -16))
            .Turn("spine.2", EnemyClips.Blow(warning, 20, -16))
            .Turn("spine.3", EnemyClips.Blow(warning, 18, -14))
            .Event(0.2f, "scrape")
            .Event(0.4f, "scrape");

        // The head's keys are 0.25 s apart, half the stride, so it nods once per stride.
        return Lump("Roothorn", "enemy-roothorn", warning, attack,
            EnemyClips.Idle(1.6f).Turn("head", (0.1f, -2), (0.9f, 3)),
            EnemyClips.Move(stride: 0.5f, step: 12, tilt: 3).Turn("head", (0.08f, 4), (0.33f, -3)),
            new Lag("spine.1", Swings: 4, Damping: 0.25f));
    }

    /// <summary>Swells until its skin cracks.</summary>
    private static Skeleton Burrbelly()
    {
        const float warning = 0.6f;
        // Body and spikes swell together, but at the strike the body shrinks to 1.04 while the
        // spikes grow on to 1.24. The fuse whips wider each time, 16, 20, then 22 degrees. Its
        // times are fixed and do not follow the warning, so a new warning needs new keys here.
        Clip attack = EnemyClips.Attack(warning)
            .Size("body", EnemyClips.Blow(warning, 1.14f, 1.04f, rest: 1))
            .Size("spikes", EnemyClips.Blow(warning, 1.2f, 1.24f, rest: 1))
            .Turn("spikes", EnemyClips.Blow(warning, -14, 30))
            .Turn("fuse", (0, 0), (0.1f, -16), (0.2f, 16), (0.3f, -20), (0.4f, 20), (0.5f, -22), (0.6f, 10), (0.8f, 0))
            .Show("cracks", (0.2f, "cracks"), (warning + 0.3f, ""));

        // In the idle the fuse wags twice per 1.2 s and the spikes once. In the move the spikes'
        // keys are 0.21 s apart, half of the 0.42 s stride.
        return Lump("Burrbelly", "enemy-burrbelly", warning, attack,
            EnemyClips.Idle(1.2f).Turn("fuse", (0, -8), (0.3f, 8), (0.6f, -8), (0.9f, 8)).Turn("spikes", (0, -2), (0.6f, 2)),
            EnemyClips.Move(stride: 0.42f, step: 12, tilt: 6, hop: 7).Turn("spikes", (0.06f, 5), (0.27f, -5)),
            new Lag("fuse", Swings: 4, Damping: 0.15f));
    }
}
