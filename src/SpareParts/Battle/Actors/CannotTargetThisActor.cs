using Game.Data;

namespace Game.Battle;

/// <summary>Makes the actor impossible to target and to hit.</summary>
public sealed class CannotTargetThisActor : Component
{
    private const float ImmuneAfter = 0.5f;

    protected override void OnCreated() => Object.FindBelow<HitBox>()?.Object.SetActive(false);

    /// <summary>Delayed, since the actor's set-up may still change its tags.</summary>
    protected override void OnEnabled() => Delay(ImmuneAfter, () => Get<ActorBase>().Tagger.AddTag(ETag.Immune));
}
