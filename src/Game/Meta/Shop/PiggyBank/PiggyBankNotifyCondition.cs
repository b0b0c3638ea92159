using Game.Core;

namespace Game.Meta;

public sealed class PiggyBankNotifyCondition(PiggyBankServices piggy) : NotifyCondition
{
    public override bool Validate() => piggy.CanClaim;
}
