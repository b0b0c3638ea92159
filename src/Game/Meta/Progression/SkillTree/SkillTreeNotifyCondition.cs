using Game.Core;

namespace Game.Meta;

/// <summary>A node of the skill tree is for sale and the player can pay it.</summary>
public sealed class SkillTreeNotifyCondition : NotifyCondition
{
    public override bool Validate() => Architecture.Get<SkillTreeService>()?.HasNotify() == true;
}
