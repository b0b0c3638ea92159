/*
 * StartCoolDown takes a skill and shows the mask, Draw and the label follow the skill's own timer,
 * and OnUpdate hides the mask once the skill stops cooling down. ButtonController refuses presses
 * while IsCoolingDown holds.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>Covers a skill's button during the cooldown, and counts the seconds.</summary>
public sealed class ButtonCoolDownMask : Widget
{
    private readonly Sprite maskImg = Sprites.Get("ui-kit-3/round.wait");
    private readonly Label coolDownText;
    private ISkill? skill;

    public ButtonCoolDownMask()
    {
        Anchor = Anchor.Fill;
        IsVisible = false;
        coolDownText = new Label { Anchor = Anchor.Center, Style = TextStyle.Title with { Size = 50 }, Text = () => $"{(int)Rest}" };
        Add(coolDownText);
    }

    /// <summary>Played when the cooldown is over.</summary>
    public Feedback? CoolDownCompleteFb { get; init; }

    public bool IsCoolingDown => skill is { IsCoolingDown: true };

    /// <summary>
    /// The timer counts up: 3 s into an 8 s cooldown leaves 5, so the label shows 5 and the mask
    /// covers 5/8.
    /// </summary>
    private float Rest => skill == null ? 0 : MathF.Max(skill.GetCoolDown() - skill.CoolDownTimer, 0);

    public void StartCoolDown(ISkill skill)
    {
        this.skill = skill;
        IsVisible = true;
    }

    protected override void OnUpdate(float delta)
    {
        if (skill == null || IsCoolingDown)
            return;

        // Forgetting the skill makes the feedback play once per StartCoolDown.
        skill = null;
        IsVisible = false;
        CoolDownCompleteFb?.Play();
    }

    protected override void Draw(Batch batch)
    {
        // The lower bound avoids dividing by a cooldown of zero.
        if (skill != null)
            batch.Filled(maskImg, Matrix3x2.Identity, DrawnArea, Rest / MathF.Max(skill.GetCoolDown(), 0.001f), FillWay.Clockwise, Color.White);
    }
}
