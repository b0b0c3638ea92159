using Game.Core;

namespace Game.Meta;

/// <summary>The player can start a research: of one node, or of any without an id.</summary>
public sealed class HasUpgradeTechSkillNotifyCondition(int? id = null) : NotifyCondition
{
    public override bool Validate() =>
        Architecture.Get<TechSkillTalentService>() is { } service && (id is { } node ? service.HasNotify(node) : service.HasNotify());
}
