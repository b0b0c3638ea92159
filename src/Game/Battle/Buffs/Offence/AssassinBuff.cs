namespace Game.Battle;

/// <summary>Hits from behind are critical, except on bosses.</summary>
public sealed class AssassinBuff : AbstractBuff
{
    public bool IsFromBehind(DamageSource hit) => IsOwner(hit.Attacker)
        && hit.Defender is { } defender
        && defender.GetCharacterType() != ECharacterType.Boss
        && defender.GetFacingDirection() == Caster.GetFacingDirection();

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, (_, _, hit) => hit.IsCrit |= IsFromBehind(hit));
}
