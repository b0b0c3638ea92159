/*
 * Drives a button with a fake skill whose cooldown flag is set by hand, so that the button's own
 * bookkeeping is checked without a battle. The skill and the captured local isDone are the state
 * shared with the button, and the fixture's host supplies the frames. TestSkill answers the rest
 * of ISkill with fixed values.
 */
using Engine;
using Game.Battle;
using Game.Data;
using Game.Tests.UI;

namespace Game.Tests;

public sealed class SkillButtonTests
{
    [Fact]
    public void A_skill_is_followed_while_the_display_is_hidden()
    {
        using ScreenFixture screen = new();
        InputController controls = new();
        screen.Manager.Object.Add(controls);
        TestSkill skill = new();
        bool isDone = false;
        int casts = 0;
        // The lambda captures the variable and not its value, so setting isDone later changes what
        // the button sees.
        controls.RegisterControlAction(1, new ControlAction { OnTriggered = () => casts++, CoolDownConfig = new CoolDownConfig(skill, () => isDone, () => false) });
        ButtonController button = controls.GetButton(1);

        // The second press is refused although the skill reports no cooldown yet.
        button.Trigger();
        button.Trigger();
        Assert.Equal(1, casts);

        controls.SetActive(false);
        // No frame runs between showing the controls and the press, so the button must already
        // know of the cooldown that began while it was hidden.
        isDone = skill.IsCoolingDown = true;
        screen.Host.Run(0.1);
        controls.SetActive(true);
        button.Trigger();
        Assert.Equal(1, casts);

        skill.IsCoolingDown = false;
        screen.Host.Run(0.1);
        button.Trigger();
        Assert.Equal(2, casts);
    }

    private sealed class TestSkill : ISkill
    {
        public ActorBase? Caster => null;
        public int Id => 0;
        public bool CanCast => true;
        public bool IsExecuting => false;
        public bool IsCoolingDown { get; set; }
        public float CoolDownTimer => 0;
        public void SetCoolDown(float time) { }
        public float GetCoolDown() => 1;
        public Stat GetCooldownStat() => new(1);
        public void Initialize(ActorBase actor) { }
        public void Ticks() { }
        public void Cast() { }
        public void Stop() { }
        public void AddModifierCooldown(StatModifier modifier) { }
        public void RemoveModifierCooldown(StatModifier modifier) { }
        public void SetStartCooldown(Stat cooldownStat) { }
    }
}
