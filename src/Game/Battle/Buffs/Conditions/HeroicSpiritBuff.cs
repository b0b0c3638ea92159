using Game.Data;

namespace Game.Battle;

/// <summary>A damage bonus for each enemy that is present when the fight begins. Every death takes one share away.</summary>
public sealed class HeroicSpiritBuff : AbstractBuff
{
    private readonly ValueConfigSearch increaseRate = new("Buff_HeroicSpirit_IncreaseRate", 0.08f);
    private readonly ValueConfigSearch maxRate = new("Buff_HeroicSpirit_MaxRate", 0.48f);
    private readonly StatModifier bonus = new(EStatMod.PercentAdd, 0);

    public override float Intensity => bonus.Value / maxRate.FloatValue;

    public override void Play() => Caster.Stats.AddModifier(StatKey.Dmg, bonus, this);

    protected override void OnEnabled()
    {
        Listen(EventKey.StageStart, CountEnemies);
        ActorBase.OnDie += OnDie;
        Undo(() => ActorBase.OnDie -= OnDie);
    }

    private void CountEnemies()
    {
        int totalEnemy = GameController.Instance?.GetEnemySpawnHandler()?.Enemies.Count ?? 0;
        bonus.Value = MathF.Min(increaseRate.FloatValue * totalEnemy, maxRate.FloatValue);

        if (totalEnemy > 0)
            ShowEffect(CardEffects.Rally);
    }

    private void OnDie(ActorBase dead, ActorBase? attacker)
    {
        if (IsOwner(dead))
            return;

        // The last share leaves a rounding error behind.
        float rest = bonus.Value - increaseRate.FloatValue;
        bonus.Value = rest < Negligible ? 0 : rest;
    }
}
