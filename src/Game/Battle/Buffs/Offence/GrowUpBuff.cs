using Game.Data;

namespace Game.Battle;

/// <summary>Damage grows by a step with each stage. The step that would reach the level's maximum is not granted.</summary>
public sealed class GrowUpBuff : AbstractBuff
{
    private readonly StatModifier gathered = new(EStatMod.PercentAdd, 0);
    private float current;

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.MinValue, StatKey.MaxValue];

    public override float Intensity => gathered.Value / GetValue(StatKey.MaxValue);

    /// <summary>A new level keeps what the earlier ones have gathered.</summary>
    public override void Play() => Caster.Stats.AddModifier(StatKey.Dmg, gathered, this);

    protected override void OnEnabled() => Listen(EventKey.StageStart, Grow);

    private void Grow()
    {
        Logger.Log($"Pass Stage: {Object.Name}");
        (float step, float max) = (GetValue(StatKey.MinValue), GetValue(StatKey.MaxValue));
        current = Math.Clamp(current + step, 0, max);

        if (max - current < Negligible)
            return;

        gathered.Value += step;
        ShowEffect("VFX_DmgBuff");
        Sounds.Play("Card/Grow");
    }
}
