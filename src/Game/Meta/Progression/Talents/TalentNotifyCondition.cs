using Game.Core;

namespace Game.Meta;

/// <summary>The player can pay the next talent board, or a paid one waits for its pick.</summary>
public sealed class TalentNotifyCondition : NotifyCondition
{
    public override bool Validate() => Architecture.Get<TalentService>()?.HasNotify() == true;
}
