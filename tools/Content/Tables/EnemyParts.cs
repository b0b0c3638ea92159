using System.Collections;
using System.Reflection;
using Engine;
using Game.Battle;

namespace Content.Tables;

/// <summary>Lists what an enemy is made of.</summary>
internal static class EnemyParts
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly GameCode = typeof(EnemyBase).Assembly;

    /// <summary>Everything besides its skills: components, behaviours, states, weapons, mind and their values.</summary>
    public static IReadOnlyCollection<object> Of(SceneObject enemy)
    {
        HashSet<object> found = new(ReferenceEqualityComparer.Instance);
        Visit(enemy.FindAllBelow<Component>(withInactive: true));
        return found;

        void Visit(object? part)
        {
            if (part is null or string or BaseSkill)
                return;

            if (part is IEnumerable list)
            {
                foreach (object? item in list)
                    Visit(item);
            }
            else if ((part.GetType().Assembly == GameCode || part is BehaviourTree or TreeNode) && found.Add(part))
            {
                Visit(FieldsOf(part));
            }
        }
    }

    /// <summary>The texts in its parts and in the steps of its skills, such as the ids of the enemies that it brings.</summary>
    public static IEnumerable<string> WordsOf(SceneObject enemy) => Of(enemy).Concat(StepsOf(enemy)).SelectMany(FieldsOf).OfType<string>();

    /// <summary>The steps of all its skills, with those that they hold.</summary>
    public static IEnumerable<BaseTask> StepsOf(SceneObject enemy) =>
        (enemy.Find<SkillEngine>()?.AllSkills ?? []).OfType<MultiTaskSkill>().SelectMany(static skill => Flatten(skill.Steps));

    private static IEnumerable<BaseTask> Flatten(IEnumerable<BaseTask> steps) => steps.SelectMany(static step => Flatten(step.Children).Prepend(step));

    private static IEnumerable<object?> FieldsOf(object part)
    {
        for (Type? type = part.GetType(); type != null && type != typeof(Component); type = type.BaseType)
        {
            foreach (FieldInfo field in type.GetFields(Declared).Where(field => !field.FieldType.IsValueType))
                yield return field.GetValue(part);
        }
    }
}
