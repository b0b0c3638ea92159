using Game.Data;

namespace Game.Battle;

/// <summary>Nobody aims at this actor or hits it.</summary>
public sealed class CannotTargetThisActor : Component
{
    private const float ImmuneAfter = 0.5f;

    protected override void OnCreated() => Object.FindBelow<HitBox>()?.Object.SetActive(false);

    /// <summary>A little later: its set-up may still hand out tags.</summary>
    protected override void OnEnabled() => Delay(ImmuneAfter, () => Get<ActorBase>().Tagger.AddTag(ETag.Immune));
}
