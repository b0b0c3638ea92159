using Game.Data;

namespace Game.Battle;

/// <summary>
/// Damage grows by a step with each stage. The step that would reach the level's maximum is not granted. The run records the
/// bonus, because a resume and a new gun create the card anew.
/// </summary>
public sealed class GrowUpBuff : AbstractBuff
{
    private readonly StatModifier gathered = new(EStatMod.PercentAdd, 0);

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.MinValue, StatKey.MaxValue];

    public override float Intensity => gathered.Value / GetValue(StatKey.MaxValue);

    /// <summary>Null for a card that is not part of the run, as in the shooting range.</summary>
    private BuffSave? Record => Cards?.BuffEquipped.GetValueOrDefault(BuffKey);

    /// <summary>A new level keeps what the earlier ones have gathered.</summary>
    public override void Play()
    {
        gathered.Value = Record?.Gathered ?? gathered.Value;
        Caster.Stats.AddModifier(StatKey.Dmg, gathered, this);
    }

    protected override void OnEnabled() => Listen(EventKey.StageStart, Grow);

    private void Grow()
    {
        Logger.Log($"Pass Stage: {Object.Name}");
        float grown = gathered.Value + GetValue(StatKey.MinValue);
        if (GetValue(StatKey.MaxValue) - grown < Negligible || (Record?.GatheredIn is { } last && last == Cards!.StageId))
            return;

        gathered.Value = grown;
        if (Record is { } record)
        {
            (record.Gathered, record.GatheredIn) = (grown, Cards!.StageId);
            GameController.Instance?.GetSession()?.Save();
        }

        ShowEffect("VFX_DmgBuff");
        Sounds.Play("Card/Grow");
    }
}
