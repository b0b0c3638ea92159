using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Pyrelotus: scatters mines around the caster and holds its pose until the last has gone off. A stop does not end the scattering.</summary>
public sealed class Boss30Skill2Task : SkillTask
{
    private const float SecondsBetweenMines = 0.1f;
    private const float MineVolume = 0.3f;

    /// <summary>"width;height" of the area around the caster's middle.</summary>
    public ValueConfigSearch SizeAreaSpawnLotus { get; init; } = new("[{0}]Lotus_Area");

    /// <summary>Seconds from a mine's placement to its explosion.</summary>
    public ValueConfigSearch CounterTimeLotusExplosion { get; init; } = new("[{0}]Lotus_Fuse");

    public ValueConfigSearch NumberOfLotus { get; init; } = new("[{0}]Lotus_Amount");

    /// <summary>The factor of the caster's damage.</summary>
    public ValueConfigSearch DmgOfLotusExplosion { get; init; } = new("[{0}]Lotus_Dmg");

    public ValueConfigSearch RadiusOfLotusExplosion { get; init; } = new("[{0}]Lotus_Radius");

    /// <summary>The least distance between two mines.</summary>
    public ValueConfigSearch DistanceBtwLotus { get; init; } = new("[{0}]Lotus_Distance");

    /// <summary>The address of a template with a <see cref="LotusMine"/>.</summary>
    public required string LotusTemplate { get; init; }

    public string SkillStart { get; init; } = "lotus/start";

    public string SkillLoop { get; init; } = "lotus/loop";

    public string SkillEnd { get; init; } = "lotus/end";

    public override void Check(SkillCheck check)
    {
        check.Animation(SkillStart, StepAnimation.ATTACK_TRACKING);
        check.Animation(SkillLoop);
        check.Animation(SkillEnd);
        check.Template(LotusTemplate);
    }

    protected override async Task Act()
    {
        Task scattering = Task.CompletedTask;

        await Play(SkillStart).OnAttack(() => scattering = HandToCaster(Scatter(Caster))).UntilOver();
        Play(SkillLoop, isLoop: true);
        await Join(scattering);
        await Wait(CounterTimeLotusExplosion.For(Caster));
        await Play(SkillEnd).UntilOver();
    }

    private async Task Scatter(ActorBase caster)
    {
        List<Vector2> places = GameUtility.GetRandomPositionWithoutOverlapping(
            caster.GetMidPos(), SizeAreaSpawnLotus.PairFor(caster), DistanceBtwLotus.For(caster), NumberOfLotus.IntFor(caster));

        caster.PlaySound("Boss/DrawIn");

        foreach (Vector2 place in places)
        {
            SoundController.Instance?.PlayOneShot("Pyrelotus/Mine", MineVolume);
            SkillBullet.Place<LotusMine>(LotusTemplate, place)
                .Plant(caster, CounterTimeLotusExplosion.For(caster), RadiusOfLotusExplosion.For(caster), DmgOfLotusExplosion.For(caster));
            await caster.SkillWork.Wait(SecondsBetweenMines);
        }
    }
}
