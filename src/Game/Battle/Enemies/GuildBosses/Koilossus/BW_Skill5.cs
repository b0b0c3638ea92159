/*
 * Draws some of the room's points at random, marks them for the warning time, then puts a turning
 * cross of jets on each. Act draws the places once and uses the same list for marks and crosses,
 * so each cross appears where it was announced. The marks go back at the end of the step, while
 * each cross carries its own duration. FindMissing and Check report a room or a config that does
 * not fit.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Koilossus: marks some of five points of the room, then sets a turning <see cref="BW_XRay"/> on each. The crosses outlive the step.</summary>
public sealed class BW_Skill5 : SkillTask, INeedsRoom
{
    private readonly ValueConfigSearch warning = new("[{0}]Jets_Warning");
    private readonly ValueConfigSearch lengthCf = new("[{0}]Jets_Length");
    private readonly ValueConfigSearch durationCf = new("[{0}]Jets_Duration");
    private readonly ValueConfigSearch rotateSpeedCf = new("[{0}]Jets_RotateSpeed");
    private readonly ValueConfigSearch dmgCf = new("[{0}]Jets_Dmg");
    private readonly ValueConfigSearch dmgIntervalCf = new("[{0}]Jets_DmgInterval");
    private readonly ValueConfigSearch numberCf = new("[{0}]Jets_Number");

    /// <summary>Set by the first cast and kept through all later lives.</summary>
    private Stat? damage;

    public IReadOnlyList<ESpawnPoint> RandomPos { get; } = [ESpawnPoint.P4, ESpawnPoint.P5, ESpawnPoint.P6, ESpawnPoint.P12, ESpawnPoint.P13];

    public string? FindMissing(MapLayout map, SceneObject enemy) => INeedsRoom.MissingOf(map, RandomPos);

    public override void Check(SkillCheck check)
    {
        check.Template(GuildBossShots.Jets);
        check.TurningSpeed(rotateSpeedCf);
        // A missing number passes this test; a number that is present may not exceed the five
        // points.
        check.Require(check.Bound(numberCf).IsMissing || numberCf.IntValue <= RandomPos.Count, $"has more jets in \"{numberCf.ConfigKey}\" than its {RandomPos.Count} points");
    }

    protected override async Task Act()
    {
        damage ??= SkillBullet.DamageOf(Caster, dmgCf.For(Caster));
        // The target's position is not used: the cast only needs that there is one.
        if (!TryGetTarget(out _))
            return;

        List<Vector2> places = DrawPlaces();
        // The jet length serves as the size of the mark, and later as the reach of each jet from
        // the middle.
        foreach (Vector2 place in places)
            ReturnAtStepEnd(AreaMark.Show(AreaMark.Address, place, lengthCf.For(Caster), warning.For(Caster)));
        await Wait(warning.For(Caster));

        foreach (Vector2 place in places)
        {
            ShowEffect(GuildBossShots.Splash, place);
            BW_XRay cross = SkillBullet.Place<BW_XRay>(GuildBossShots.Jets, place);
            cross.SetCaster(Caster);
            cross.DmgStat = damage;
            cross.SetLength(lengthCf.For(Caster));
            cross.KeepHitting(dmgIntervalCf.For(Caster));
            cross.Rotate.Speed = new Stat(rotateSpeedCf.For(Caster));
            cross.Play();
            cross.Get<AutoDestroyObject>().SetDuration(durationCf.For(Caster));
        }
    }

    private List<Vector2> DrawPlaces()
    {
        List<ESpawnPoint> left = [.. RandomPos];
        List<Vector2> places = [];
        // Each point is removed once drawn, so no two crosses share one. The loop also ends when
        // the points run out: a number of 7 would give 5 places, and zero gives none.
        while (places.Count < numberCf.IntFor(Caster) && left.Count > 0)
        {
            ESpawnPoint point = Dice.Pick(left);
            left.Remove(point);
            places.Add(RoomPoints.Find(point, Caster));
        }

        return places;
    }
}
