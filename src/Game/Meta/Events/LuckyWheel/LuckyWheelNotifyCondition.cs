using Game.Core;

namespace Game.Meta;

/// <summary>One of the wheel's reasons for a red dot.</summary>
public sealed class LuckyWheelNotifyCondition(Func<bool> reason) : NotifyCondition
{
    public override bool Validate() => reason();
}
