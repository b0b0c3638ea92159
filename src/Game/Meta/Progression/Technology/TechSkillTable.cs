using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The nodes of the technology tree, joined with their steps and sorted into columns.</summary>
public sealed class TechSkillTable : DataTable<int, TechSkillEntity>
{
    public const int Root = 0;

    public override IReadOnlyList<string> Files => ["TechSkillTalent"];

    protected internal override void Link(TableReader reader)
    {
        foreach (TechSkillEntity node in Rows)
            node.Data = reader.Tables.Get<TechSkillDetailTable>().Get(node.Id) ?? [];

        if (Get(Root) is { } root)
            FindHeightTree(root, path: []);
    }

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static node => node.Id, first: Root);
        foreach (TechSkillEntity node in Rows)
        {
            check.Require(node, node.MaxLevel > 0, "has no levels in TechSkillDetail");
            check.Require(node, node.Id == Root || node.RequiredNode.Count > 0, "only the root may have no requirement");
            check.RequireContent(node, nameof(node.Icon), ContentKind.Sprite, $"{AtlasName.TechSkillTalent}/{node.Icon}");
            if (DependsOn(node, node.Id, visited: []))
                check.Report(node, nameof(node.Required), "the requirements form a cycle");

            foreach (TechSkillRequireNode required in node.RequiredNode)
            {
                if (FindProblem(node, required) is { } problem)
                    check.Report(node, nameof(node.Required), $"node {required.Id} {problem}");
            }
        }
    }

    /// <summary>Walks depth first; a node that is reached twice keeps the later height. The path ends a cycle.</summary>
    private void FindHeightTree(TechSkillEntity node, HashSet<int> path)
    {
        if (!path.Add(node.Id))
            return;

        node.Layer = path.Count - 1;
        foreach (TechSkillEntity dependent in Rows.Where(other => other.RequiredNode.Any(required => required.Id == node.Id)))
            FindHeightTree(dependent, path);
        path.Remove(node.Id);
    }

    private bool DependsOn(TechSkillEntity node, int id, HashSet<int> visited) => node.RequiredNode.Any(required =>
        required.Id == id || visited.Add(required.Id) && Get(required.Id) is { } next && DependsOn(next, id, visited));

    private string? FindProblem(TechSkillEntity node, TechSkillRequireNode required) => Get(required.Id) switch
    {
        null => "is unknown",
        { } other when other.Layer != node.Layer - 1 => "is not in the column before",
        { } other when other.MaxLevel < required.Level => $"has no level {required.Level}",
        _ => null,
    };
}
