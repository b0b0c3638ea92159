using System.Reflection;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Finds bad content in skills: a missing animation, animation event, template or tuning row, a turning speed of 0, and a skill id used twice.
/// The content check runs it over all enemies; in a battle, a skill that fails it is given up.
/// </summary>
public sealed class SkillCheck
{
    private readonly List<string> problems = [];
    private readonly SceneObject owner;
    private readonly Skeleton? skeleton;
    private string subject = "";

    private SkillCheck(SceneObject owner)
    {
        this.owner = owner;
        skeleton = owner.FindBelow<Figure>(withInactive: true)?.Skeleton;
    }

    /// <summary>One line for each problem in the skills of an actor, which need not be in the scene.</summary>
    public static IEnumerable<string> ProblemsOf(SceneObject actor)
    {
        IReadOnlyList<BaseSkill> skills = actor.Find<SkillEngine>()?.AllSkills ?? [];
        return skills.CountBy(skill => skill.Id).Where(id => id.Value > 1).Select(id => Line(NameOf(actor), UsedTwice(id.Key)))
            .Concat(skills.SelectMany(skill => ProblemsOf(actor, skill)));
    }

    /// <summary>An animation that the step plays, and the event that it waits for in it. An empty name is not played.</summary>
    public void Animation(string animation, string? eventName = null)
    {
        if (animation == "")
            return;

        if (skeleton?.Has(animation) != true)
            Add(NoAnimation(animation));
        else if (eventName != null && !skeleton.HasEvent(animation, eventName))
            Add(NoEvent(animation, eventName));
    }

    /// <summary>A template that the step spawns, and whose components read rows of their caster.</summary>
    public void TemplateWithRows(string address)
    {
        Template(address);
        if (!Host.Current.Templates.Has(address))
            return;

        foreach (Component component in Host.Current.Templates.Create(address).Components)
            Values(component);
    }

    /// <summary>A template that the step spawns. An empty address is not spawned.</summary>
    public void Template(string address)
    {
        if (address != "" && !Host.Current.Templates.Has(address))
            Add($"needs the template \"{address}\", which does not exist");
    }

    /// <summary>A configuration row that lists enemies to summon, separated by ";".</summary>
    public void Summons(ValueConfigSearch ids)
    {
        foreach (string id in ids.BoundTo(owner).IsMissing ? [] : ids.StringValue.Split(';'))
        {
            if (!DataManager.Base.Enemy.Has(id) || !Host.Current.Templates.Has($"Enemy/{id}"))
                Add($"summons \"{id}\" in \"{ids.ConfigKey}\", which lacks a row or a template");
        }
    }

    /// <summary>A speed with which the step turns something. At 0 the attack would stand still, or never end.</summary>
    public void TurningSpeed(ValueConfigSearch speed)
    {
        if (!speed.BoundTo(owner).IsMissing && speed.FloatValue == 0)
            Add($"needs a turning speed other than 0 in \"{speed.ConfigKey}\"");
    }

    /// <summary>Any other condition that the step's content must meet.</summary>
    public void Require(bool isSound, string problem)
    {
        if (!isSound)
            Add(problem);
    }

    /// <summary>A configuration value as the checked actor reads it.</summary>
    public ValueConfigSearch Bound(ValueConfigSearch value) => value.BoundTo(owner);

    /// <summary>A list from which the step takes one value for each of so many things.</summary>
    public void ListLength(ValueConfigSearch list, ValueConfigSearch needed)
    {
        if (!list.BoundTo(owner).IsMissing && !needed.BoundTo(owner).IsMissing && list.FloatsArray.Count < needed.IntValue)
            Add($"needs {needed.IntValue} values in \"{list.ConfigKey}\"");
    }

    internal static IReadOnlyList<string> ProblemsOf(SceneObject actor, BaseSkill skill)
    {
        SkillCheck check = new(actor) { subject = $"skill {skill.Id}" };
        check.Values(skill);
        foreach (BaseTask step in (skill as MultiTaskSkill)?.Steps ?? [])
            check.Step(step);
        return check.problems;
    }

    internal static string NameOf(SceneObject owner) => owner.TemplateId != "" ? owner.TemplateId : owner.Name;

    internal static string Line(string ownerName, string text) => $"[Skills] {ownerName}: {text}.";

    internal static string UsedTwice(int id) => $"the skill id {id} is used twice";

    internal static string NoAnimation(string animation) => $"needs the animation \"{animation}\", which the figure lacks";

    internal static string NoEvent(string animation, string eventName) => $"needs the event \"{eventName}\", which \"{animation}\" lacks";

    private void Step(BaseTask step)
    {
        subject = step.GetType().Name;
        step.Check(this);
        Values(step);
        foreach (BaseTask child in step.Children)
            Step(child);
    }

    /// <summary>Checks every configuration value and bullet in the fields of a skill, a step, a bullet or a helper of theirs.</summary>
    private void Values(object holder)
    {
        const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (Type? type = holder.GetType(); type != null; type = type.BaseType)
        {
            foreach (FieldInfo field in type.GetFields(Declared))
                Value(field.GetValue(holder));
        }
    }

    private void Value(object? value)
    {
        switch (value)
        {
            case ValueConfigSearch search when search.BoundTo(owner).IsMissing:
                Add($"needs the configuration row \"{search.ConfigKey}\"");
                break;
            case ITuningRows rows:
                Values(rows);
                break;
            case SkillBullet bullet:
                TemplateWithRows(bullet.BulletTemplate);
                Values(bullet);
                break;
        }
    }

    private void Add(string problem) => problems.Add(Line(NameOf(owner), $"{subject} {problem}"));
}
