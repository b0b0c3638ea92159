/*
 * Draws the outlines of hit shapes in view, and a block of text about the watched enemy. Draw
 * collects the colliders from the physics, passes each to DrawShape, and then lays out what
 * Describe has written. The facts are read anew at each draw, while the collider list, the layout
 * and the string builder are kept and used again.
 */
using System.Numerics;
using System.Text;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Viewer;

/// <summary>Draws every hit shape, and the state, skills and mind of the watched enemy, as they are in this frame.</summary>
public sealed class RangeInspector : ViewGraphic
{
    private const float LineWidth = 0.04f;

    private static readonly Color Hittable = Color.Hex("7BFF5A");
    private static readonly Color Hurting = Color.Hex("FFE04A");

    private readonly RangeFoes foes;
    private readonly List<Collider> colliders = [];
    private readonly TextLayout layout = new(TextStyle.Number with { Size = 22 }) { Align = new Vector2(0, 1) };
    /// <summary>
    /// Shared by both Describe methods: the first clears it, the second appends to it, so the tree
    /// may only be written after the clearing.
    /// </summary>
    private readonly StringBuilder text = new();

    public RangeInspector(RangeFoes foes)
    {
        this.foes = foes;
        DrawLayer = DrawLayers.Numbers;
    }

    public override void Draw(Batch batch)
    {
        Bounds view = Camera.Main.DrawnArea;
        // Asks only for the area that the camera draws, so shapes outside the view cost no
        // drawing.
        Physics.OverlapBox(view.Centre, view.Size, colliders, Layers.HitBox | Layers.EnemyProjectile);
        foreach (Collider collider in colliders)
            DrawShape(batch, collider, collider.Object.Layer == LayerId.EnemyProjectile ? Hurting : Hittable);

        // Without a watched enemy the shapes are still drawn, and just the text is left out.
        if (foes.Watched is not { } enemy)
            return;

        layout.Set(Describe(enemy));
        batch.Text(layout, Matrix3x2.CreateTranslation(view.Left + 0.4f, view.Top - 1.9f));
    }

    /// <summary>
    /// Circles and boxes are drawn from their bounds in world space, so a turned box shows as the
    /// upright box around it. A line keeps its local ends and is turned by the object's matrix. The
    /// box needs five points, as the first is repeated to close the outline.
    /// </summary>
    private static void DrawShape(Batch batch, Collider collider, Color color)
    {
        Bounds box = collider.Bounds;
        // The ring's width is given as a share of the radius: 0.04 on a circle 1 wide is 0.08.
        if (collider is CircleCollider)
            batch.Ring(Matrix3x2.Identity, box, color.WithAlpha(0), color, LineWidth * 2 / box.Size.X);
        else if (collider is LineCollider line)
            batch.Line(collider.Object.WorldMatrix, [line.From, line.To], line.Width, color.Faded(0.4f));
        else
            batch.Line(Matrix3x2.Identity, [box.Min, new(box.Right, box.Bottom), box.Max, new(box.Left, box.Top), box.Min], LineWidth, color);
    }

    /// <summary>
    /// A running skill shows the type of its current task, or nothing if it has no tasks. The timer
    /// counts up, so a cooldown of 5 with the timer at 3.2 reads "ready in 1.8 s".
    /// </summary>
    private static string Status(BaseSkill skill) =>
        skill.IsExecuting ? $"{(skill as MultiTaskSkill)?.CurrentTask?.GetType().Name}"
        : skill.IsCoolingDown ? $"ready in {skill.GetCoolDown() - skill.CoolDownTimer:0.0} s"
        : "ready";

    /// <summary>
    /// Gives an empty string when no flag is set, on which Describe leaves the line out.
    /// </summary>
    private static string Flags(Character enemy) => string.Join(", ", new (string Name, bool IsSet)[]
    {
        ("paused", !enemy.IsActivated),
        ("immune", enemy.Tagger.HasTag(ETag.Immune)),
        ("silent", enemy.IsSilent),
        ("movement locked", enemy.Locks.Movement.IsHeld),
        ("body locked", enemy.Locks.Body.IsHeld),
        ("not to be aimed at", !enemy.CanFocusOn),
        ("slow motion", GameTime.TIME_SCALE < 1),
    }.Where(flag => flag.IsSet).Select(flag => flag.Name));

    private string Describe(Character enemy)
    {
        text.Clear().AppendLine($"{enemy.Object.TemplateId}: {enemy.Find<Fsm>()?.CurrentState?.GetType().Name}");
        if (enemy.Find<StateMachineHandler>()?.CurrentState is { } state)
            text.AppendLine($"Graph state: {state.Name}");
        foreach (BaseSkill skill in enemy.Find<SkillEngine>()?.AllSkills ?? [])
            text.AppendLine($"Skill {skill.Id}: {Status(skill)}");
        if (Flags(enemy) is not "" and string flags)
            text.AppendLine(flags);
        if (enemy.BehaviourTree is { } tree)
            Describe(tree.Root, depth: 0);
        return text.ToString();
    }

    private void Describe(TreeNode node, int depth)
    {
        // A running node is shown as running whatever its last result was; a node with neither
        // success nor failure shows no word.
        string state = node.IsRunning ? "<< running" : node.LastState switch
        {
            NodeState.Success => "yes",
            NodeState.Failure => "no",
            _ => "",
        };
        // Four spaces for each level: a grandchild of the root, at depth 2, starts after eight.
        text.Append(' ', depth * 4).AppendLine($"{node.GetType().Name}  {state}");
        // Nodes that are no ParentNode have no children to visit, which ends the recursion.
        foreach (TreeNode child in (node as ParentNode)?.Children ?? [])
            Describe(child, depth + 1);
    }
}
