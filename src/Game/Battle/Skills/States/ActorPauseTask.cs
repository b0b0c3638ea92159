using Game.Data;

namespace Game.Battle;

/// <summary>Pauses the caster as if it were stunned, until a later step resumes it or the cast is cut short.</summary>
public sealed class ActorPauseTask(bool isPause = true) : InstantSkillTask
{
    protected override void Apply()
    {
        ActorBase caster = Caster;
        SetPaused(caster, isPause);
        if (isPause)
            IfCutShort(() => SetPaused(caster, false));
    }

    private static void SetPaused(ActorBase caster, bool isPaused)
    {
        caster.SkillWork.SetLock(caster.Locks.Activity, isPaused);
        if (isPaused)
            caster.Tagger.AddTag(ETag.Stun);
        else
            caster.Tagger.RemoveTag(ETag.Stun);
    }
}
