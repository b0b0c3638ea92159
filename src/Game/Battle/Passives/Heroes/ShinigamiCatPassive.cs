using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>An immunity that ends with the first hit that it blocks, and returns after a cooldown.</summary>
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

    /// <summary>Statuses end with each room, so the immunity is asked for in every step; the engine refuses a second one.</summary>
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
