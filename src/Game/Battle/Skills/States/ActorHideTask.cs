using Game.Data;

namespace Game.Battle;

/// <summary>Completes at once, and a little later makes the caster immune or ends its immunity.</summary>
public sealed class ActorHideTask(bool hide = true) : InstantSkillTask
{
    /// <summary>Seconds until the change; slow motion does not stretch them.</summary>
    public float Seconds { get; init; }

    protected override void Apply()
    {
        ITagger tags = Caster.Tagger;
        if (!hide)
        {
            Caster.Delay(Seconds, () => tags.RemoveTag(ETag.Immune));
            return;
        }

        bool isCancelled = false;
        bool wasImmune = tags.HasTag(ETag.Immune);
        Caster.Delay(Seconds, () =>
        {
            if (!isCancelled)
                tags.AddTag(ETag.Immune);
        });
        IfCutShort(() =>
        {
            isCancelled = true;
            if (!wasImmune)
                tags.RemoveTag(ETag.Immune);
        });
    }
}
