using Game.Data;

namespace Game.Battle;

/// <summary>The fire rate grows with each second in which the owner stands still, and falls back with the first step.</summary>
public sealed class StatueBuff : AbstractBuff
{
    private const float SecondsPerStep = 1;

    private readonly StatModifier fireRateAdd = new(EStatMod.PercentAdd, 0);
    private float time;

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.MinValue, StatKey.MaxValue];

    public override float Intensity => fireRateAdd.Value / GetValue(StatKey.MaxValue);

    public override void Play()
    {
        fireRateAdd.Value = 0;
        Caster.Stats.AddModifier(StatKey.FireRate, fireRateAdd, this);
    }

    protected override void OnTick(float dt)
    {
        if (Caster.MoveHandler is { IsMoving: true })
        {
            (time, fireRateAdd.Value) = (0, 0);
        }
        else if ((time += Clock.Delta) >= SecondsPerStep - Negligible)
        {
            time = 0;
            fireRateAdd.Value = MathF.Min(fireRateAdd.Value + GetValue(StatKey.MinValue), GetValue(StatKey.MaxValue));
        }
    }
}
