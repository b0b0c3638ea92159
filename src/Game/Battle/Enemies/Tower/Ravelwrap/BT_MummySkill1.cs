using Game.Data;

namespace Game.Battle;

/// <summary>
/// Ravelwrap: summons minions at one point, one after another, up to a limit of living ones. Only the first cast plays its animation.
/// The minions outlive their summoner.
/// </summary>
public sealed class BT_MummySkill1 : SkillTask, ISummoner
{
    private readonly List<ActorBase> minions = [];
    private bool isStillSpawning;
    private bool hasCast;

    public required string SummonedId { get; init; }

    public required string Animation { get; init; }

    public ShotPoint Pos { get; init; }

    public string Vfx { get; init; } = TowerBossesFeature.SandPortal;

    public ValueConfigSearch MinionNumber { get; init; } = new("[{0}]Wraplings_Amount");

    /// <summary>Seconds from one minion's arrival to the next one's portal.</summary>
    public ValueConfigSearch DelayBtw { get; init; } = new("[{0}]Wraplings_Gap");

    public ValueConfigSearch Max { get; init; } = new("[{0}]Wraplings_Most");

    private int FreePlaces
    {
        get
        {
            minions.RemoveAll(static minion => !minion.IsAlive || minion.IsDead);
            return Max.IntFor(Caster) - minions.Count;
        }
    }

    /// <summary>Whether a cast would summon anything.</summary>
    public bool HasRoom() => !isStillSpawning && FreePlaces > 0;

    public override void Check(SkillCheck check)
    {
        check.Animation(Animation, StepAnimation.ATTACK_TRACKING);
        check.Template(Vfx);
    }

    protected override async Task Act()
    {
        if (isStillSpawning)
            return;

        bool isFirst = !hasCast;
        hasCast = true;
        if (!isFirst || await Play(Animation).UntilEvent())
            BattleFlows.Current.Run(Summon(Caster));
    }

    private async Task Summon(ActorBase mummy)
    {
        Offspring offspring = new(mummy, SummonedId);
        float gap = DelayBtw.For(mummy);
        isStillSpawning = true;
        try
        {
            for (int left = Math.Min(FreePlaces, MinionNumber.IntFor(mummy)); left > 0 && mummy is { IsAlive: true, IsDead: false }; left--)
            {
                if (await offspring.Spawn(Pos.On(mummy), usePortal: true, vfxSpawn: Vfx) is { } minion)
                    minions.Add(minion);
                await BattleFlows.Current.Wait(gap);
            }
        }
        finally
        {
            isStillSpawning = false;
        }
    }
}
