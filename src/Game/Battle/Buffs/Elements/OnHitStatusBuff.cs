namespace Game.Battle;

/// <summary>Puts a status on every target that survives a hit of the owner's weapon.</summary>
public abstract class OnHitStatusBuff(EStatus status) : AbstractBuff
{
    protected abstract void SetUp(BaseStatus added);

    protected override void OnEnabled() => Listen(EventKey.AttackEventByWeapon, (attacker, defender) =>
    {
        if (IsOwner(attacker) && defender.StatusEngine.AddStatus(Caster, status, this) is { } added)
            SetUp(added);
    });
}
