using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Makes the hero immune until the first blocked hit, and again after a cooldown.</summary>
public sealed class ShinigamiCatPassive : AbstractBuff
{
    private const float ImmuneSeconds = 10_000;

    private readonly ValueConfigSearch cooldown = new("[ShinigamiHero]TimeImmuneCooldown", 30);
    private float timeCounting;
    private bool isImmune;

    public override float Intensity => isImmune && !Caster.Tagger.HasTag(ETag.Shadow) ? 1 : 0;

    public override void Play() => (isImmune, timeCounting) = (true, 0);

    public override void Exit()
    {
        Caster.StatusEngine.ClearStatusesOf(this);
        base.Exit();
    }

    protected override void OnEnabled() => Listen(EventKey.ImmuneAttack, (_, defender) =>
    {
        if (!isImmune || !IsOwner(defender))
            return;

        (isImmune, timeCounting) = (false, 0);
        Caster.StatusEngine.ClearStatusesOf(this);
        GameObjectSpawner.Get<EffectAbstract>(CardEffects.VeilBreak).Active(Caster.GetMidPos());
    });

    /// <summary>Statuses end with each room, so the status is added in each step; the engine ignores it while one is active.</summary>
    protected override void OnTick(float dt)
    {
        if (!isImmune)
        {
            isImmune = (timeCounting += Clock.Delta) > cooldown.FloatValue;

            if (isImmune)
                Sounds.Play("Card/Veil");
        }
        else if (Caster.StatusEngine.AddStatus(Caster, EStatus.Immune, this) is { } status)
        {
            status.SetDuration(ImmuneSeconds);
            status.HideEffect();
        }
    }
}
