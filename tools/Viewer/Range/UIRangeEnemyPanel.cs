/*
 * Lists the range's enemies, the step samples, two switches and the watched foe's skills as
 * buttons in one window. Buttons made by Action close the panel before they do their work, while
 * those made by Switch leave it open and show the new state. Time is held from construction until
 * the panel is left.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.UI;

namespace Viewer;

/// <summary>Chooses the range's enemy or step sample, switches the inspector and the hero's gun, and forces a skill or one of its steps.</summary>
internal sealed class UIRangeEnemyPanel : Panel
{
    private readonly RangeController range;
    private readonly IDisposable pause = Pause.Hold();

    public UIRangeEnemyPanel(GameController controller)
    {
        range = (RangeController)controller;
        // The skill buttons are made once, from the foe watched at this moment. With no foe, or
        // one without a SkillEngine, that list is empty.
        Content = new UIWindow
        {
            TitleText = () => "Enemies",
            HasClose = true,
            Body = new Column
            {
                Spacing = Kit.Gap,
                Children =
                [
                    Buttons(6, 230, [Action("Crowd", () => range.Choose(null)), .. RangeSpawner.Ids.Select(id => Action(id, () => range.Choose(id)))]),
                    Scrolling(Buttons(5, 278, [.. StepSamples.All.Keys.Select(name => Action(name, () => range.Choose(name)))])),
                    Buttons(3, 470,
                    [
                        Switch("Shapes and mind", () => range.Inspector.IsOn, isOn => range.Inspector.IsOn = isOn),
                        Switch("Hero holds fire", () => range.HoldsFire, isOn => range.HoldsFire = isOn),
                    ]),
                    Scrolling(Buttons(3, 470, [.. range.Foes.Watched?.Find<SkillEngine>()?.AllSkills.SelectMany(Forcers) ?? []])),
                ],
            },
        };
        // Gives back the hold taken by the field above; without this, time would stay held after
        // the panel is gone.
        WhenLeft(pause.Dispose);
    }

    /// <summary>
    /// The three layouts in use are equally wide: 6 cells of 230, 5 of 278 or 3 of 470, plus gaps
    /// of 10, all make 1430. That leaves 20 of the 1450 in Scrolling.
    /// </summary>
    private static Grid Buttons(int columns, float width, Widget[] buttons) =>
        new() { Columns = columns, Cell = new Vector2(width, 76), Spacing = new Vector2(10), Children = buttons };

    private static ScrollView Scrolling(Grid buttons) => new() { Size = new Vector2(1450, 200), Content = buttons };

    private static UIBaseButton Switch(string text, Func<bool> isOn, Action<bool> set) =>
        new() { Text = () => $"{text}: {(isOn() ? "on" : "off")}", TextStyle = TextStyle.Label, MinWidth = 0, Clicked = () => set(!isOn()) };

    private IEnumerable<Widget> Forcers(BaseSkill skill)
    {
        yield return Action($"Cast skill {skill.Id}", () => ForcedCast.Start(skill, skill.Cast));
        // A chain with a single step gets no step button, as casting the whole skill already
        // covers it. Skill 0 with three steps gives "Cast skill 0" and then buttons starting with
        // 0.0, 0.1 and 0.2.
        if (skill is not MultiTaskSkill { Steps.Count: > 1 } chain)
            yield break;

        // The loop variable is new in each round, so a button keeps its own index.
        foreach ((int index, BaseTask step) in chain.Steps.Index())
            yield return Action($"{skill.Id}.{index} {step.GetType().Name}", () => ForcedCast.Start(skill, () => chain.CastStep(index)));
    }

    /// <summary>Closes the panel first, so that time runs again for what the button sets off.</summary>
    private UIBaseButton Action(string text, Action action) => new()
    {
        Name = text,
        Text = () => text,
        TextStyle = TextStyle.Label,
        MinWidth = 0,
        Clicked = () =>
        {
            Close();
            action();
        },
    };
}
