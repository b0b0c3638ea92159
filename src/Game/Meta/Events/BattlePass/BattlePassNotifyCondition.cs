using Game.Core;

namespace Game.Meta;

public sealed class BattlePassNotifyCondition(BattlePassService pass) : NotifyCondition
{
    public override bool Validate() => pass.HasNotify;
}
