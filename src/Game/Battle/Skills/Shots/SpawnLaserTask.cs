using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Raises a column of beams that point to the left, with one random gap: aim lines, a short calm, then the fire.</summary>
public sealed class SpawnLaserTask : SkillTask
{
    private const float LongestBeam = 99;

    /// <summary>Seconds for which the eyes stay after the fire.</summary>
    private const float LingerSeconds = 0.5f;

    /// <summary>The foot of the column, from the caster.</summary>
    public Vector2 LowestEye { get; init; } = new(-3, 1.5f);

    /// <summary>The address of a template with a <see cref="LaserEye"/>.</summary>
    public required string LaserBeamRef { get; init; }

    /// <summary>Eyes in the column, the gap included.</summary>
    public required ValueConfigSearch TotalLaser { get; init; }

    /// <summary>Seconds of fire.</summary>
    public required ValueConfigSearch Duration { get; init; }

    public ValueConfigSearch DamageMultiplier { get; init; } = 1;

    /// <summary>Seconds for which the aim lines are shown.</summary>
    public required ValueConfigSearch ReadyDuration { get; init; }

    /// <summary>Seconds between the aim lines and the fire.</summary>
    public ValueConfigSearch DelayTime { get; init; } = 0;

    /// <summary>The thickness of a beam.</summary>
    public required ValueConfigSearch LaserSize { get; init; }

    /// <summary>The vertical distance between neighbouring beams.</summary>
    public required float Offset { get; init; }

    public override TimeKind Time => TimeKind.Clock;

    public override void Check(SkillCheck check) => check.Template(LaserBeamRef);

    protected override async Task Act()
    {
        ActorBase caster = Caster;
        int total = TotalLaser.IntFor(caster);
        int emptyBeamIndex = Dice.Range(0, Math.Max(total - 1, 1));
        Ref<LaserEye>[] eyes = [.. Enumerable.Range(0, Math.Max(total, 0)).Select(index => PlaceEye(index).Ref())];
        IEnumerable<LaserEye> laserBeams = eyes.Where((_, index) => index != emptyBeamIndex).Select(eye => eye.Value).OfType<LaserEye>();
        try
        {
            ForEach(laserBeams, Ready);
            await Wait(ReadyDuration.For(caster));
            ForEach(laserBeams, static beam => beam.HideAimLine());
            await Wait(DelayTime.For(caster));
            ForEach(laserBeams, static beam => beam.Fire());
            await Wait(Duration.For(caster));
        }
        finally
        {
            ForEach(laserBeams, static beam => beam.HideAimLine());
            ForEach(laserBeams.Where(beam => beam.IsActivated), static beam => beam.Release());
            caster.SkillWork.Run(RemoveLater(caster, eyes));
        }
    }

    private static void ForEach(IEnumerable<LaserEye> laserBeams, Action<LaserEye> action)
    {
        foreach (LaserEye beam in laserBeams)
            action(beam);
    }

    private static async Task RemoveLater(ActorBase caster, Ref<LaserEye>[] eyes)
    {
        try
        {
            await caster.SkillWork.Wait(LingerSeconds);
        }
        finally
        {
            foreach (Ref<LaserEye> eye in eyes)
                eye.Value?.SetActive(false);
        }
    }

    private LaserEye PlaceEye(int index)
    {
        LaserEye eye = SkillBullet.Place<LaserEye>(LaserBeamRef, Caster.GetPosition() + LowestEye + Vector2.UnitY * (Offset * index));
        eye.SetActive(true);
        return eye;
    }

    private void Ready(LaserEye beam)
    {
        float length = Physics.Ray(beam.Position, -Vector2.UnitX * LongestBeam, Layers.Ground)?.Distance ?? 0;
        beam.SetUp(Caster, LaserSize.For(Caster), Caster.GetStatValue(StatKey.Dmg) * DamageMultiplier.For(Caster), -Vector2.UnitX, length);
        beam.ReadyLaser();
    }
}
