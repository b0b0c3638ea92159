using Game.Data;

namespace Game.Battle;

/// <summary>Revives the owner once a run.</summary>
public class AngelWhisperBuff : PassiveBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Revive];

    public override float Intensity => IsSpent ? 0 : 1;

    public override void Play()
    {
        base.Play();

        // The owner is hidden when the revive is decided, so this subscription cannot end with OnDisabled.
        Caster.OnRevive -= OnRevive;

        if (IsSpent)
            RemoveRevive();
        else
            Caster.OnRevive += OnRevive;
    }

    public override void Exit()
    {
        Caster.OnRevive -= OnRevive;
        base.Exit();
    }

    private void OnRevive(bool success)
    {
        Caster.OnRevive -= OnRevive;
        RemoveRevive();
        Spend();
    }

    private void RemoveRevive() => Caster.Stats.RemoveModifier(StatKey.Revive, GetModifier(StatKey.Revive));
}
