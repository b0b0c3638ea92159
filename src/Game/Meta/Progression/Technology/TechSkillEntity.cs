using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>One node of the technology tree. Node 0 is the root.</summary>
public sealed class TechSkillEntity
{
    [Needs(ContentKind.Text, "TechSkillTalent/Title_Talent_{0}")]
    public int Id { get; init; }

    public List<string> Required { get; init; } = [];

    public string Icon { get; init; } = "";

    public IReadOnlyList<TechSkillRequireNode> RequiredNode => field ??= [.. Required.Select(TechSkillRequireNode.Parse)];

    /// <summary>The node's steps, joined from the detail table.</summary>
    public IReadOnlyList<TechSkillDetailEntity> Data { get; internal set; } = [];

    /// <summary>The node's distance from the root along its dependents.</summary>
    public int Layer { get; internal set; }

    public int MaxLevel => Data.Count;

    public string Title => LocalizeText.GetLocalize($"TechSkillTalent/Title_Talent_{Id}");

    /// <summary>The node's whole modifier at a level.</summary>
    public AttributeStatModifier GetLevel(int level) => new(
        Data[0].Modifier.StatKey, new StatModifier(Data[0].Modifier.Modifier.Type, Data.Take(level).Sum(static step => step.Modifier.Modifier.Value)));

    /// <summary>The price of the research that starts from a level.</summary>
    public ResourceData GetCost(int level) => Data[level].Cost;

    public TimeSpan GetTime(int level) => TimeSpan.FromSeconds(Data[level].UpgradeTime);
}
