/*
 * Glides the caster to a point 3.6 above its landing, holds it there, then drops it. Act picks the
 * landing once, at the start, so a target that moves on can leave the mark. MoveTo sets the
 * position directly, which is why Mesadon stops in the air before this task and turns its body
 * dynamic after it.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Carries a caster that has stopped in the air over the target, hangs there above a mark, and drops onto it.</summary>
public sealed class HangAndDropTask : SkillTask
{
    private const string Hanging = "jump/highest";
    private const string Falling = "jump/down";
    private const float Height = 3.6f;
    private const float GlideSeconds = 0.35f;
    private const float FallSeconds = 0.16f;

    public required ValueConfigSearch Radius { get; init; }

    public required float BodyWidth { get; init; }

    /// <summary>Seconds.</summary>
    public ValueConfigSearch Hang { get; init; } = new("[{0}]Drop_Hang");

    public override void Check(SkillCheck check)
    {
        check.Animation(Hanging);
        check.Animation(Falling);
    }

    protected override async Task Act()
    {
        Vector2 landing = MarkLandingTask.LandingBelow(GetNearest()?.GetPosition() ?? Caster.Position, BodyWidth);
        // Lasts for all three stages: a hang of 0.5 seconds gives 0.35 + 0.5 + 0.16 = 1.01.
        Ref<LandingMark> mark = LandingMark.Show(landing, Radius.For(Caster), GlideSeconds + Hang.For(Caster) + FallSeconds).Ref();
        IfCutShort(() => mark.Value?.Object.SetActive(false));

        Play(Hanging, isLoop: true);
        // Slows towards the top: half the time covers 0.75 of the way, but only 0.25 in the fall.
        await MoveTo(landing + Vector2.UnitY * Height, GlideSeconds, static share => share * (2 - share));
        await Wait(Hang.For(Caster));
        Face(MarkLandingTask.OpenSide(landing, Caster.GetFacingDirection()));
        Play(Falling, isLoop: true);
        await MoveTo(landing, FallSeconds, static share => share * share);
    }

    private async Task MoveTo(Vector2 destination, float seconds, Func<float, float> ease)
    {
        Vector2 start = Caster.Position;
        for (float time = 0; time < seconds;)
        {
            await NextStep();
            time += GameTime.Delta;
            // The cap at 1 ends the move exactly on the destination, even when the last frame runs
            // past the time.
            Caster.Position = Vector2.Lerp(start, destination, ease(MathF.Min(time / seconds, 1)));
        }
    }
}
