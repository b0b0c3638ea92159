using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A blade that hits all targets in front of its holder at the event of the attack animation.</summary>
public sealed class MeleeKnife : WeaponBase, IDamageDealer
{
    private const int MostAtOnce = 10;

    /// <summary>Seconds after which an animation without the event counts as interrupted.</summary>
    private const double Timeout = 1;

    private List<Hit> hits = [];
    private Vector2 facing;
    private bool isArmed;
    private bool isSwinging;

    /// <summary>The effect of a strike that hits a target.</summary>
    public required string SlashRef { get; init; }

    public IReadOnlyList<string> SlashSFXs { get; init; } = [];

    public SceneObject GetTransform() => Character.WeaponHandler?.GetAttackPoint(this) ?? Character.Object;

    public Vector2 GetDamagePosition() => GetTransform().Position;

    public override WeaponBase SetUp(Character holder)
    {
        MeleeKnife knife = (MeleeKnife)base.SetUp(holder);
        knife.hits = [];
        return knife;
    }

    /// <summary>Hits the targets in a circle ahead of the holder.</summary>
    public override float GetRange() => Range * 2;

    public override bool CanTrigger() => !isSwinging && base.CanTrigger();

    public override bool Trigger(SceneObject triggerPos, SceneObject? target, Vector2 facing, ITarget? trackingTarget, Action? onEnded)
    {
        if (!CanTrigger())
            return false;

        this.facing = facing.Unit();
        Character.Run(Swing(onEnded));
        return true;
    }

    public override void Destroy()
    {
        base.Destroy();
        isArmed = false;
    }

    /// <summary>Calls back once per attack, whether it hit or not.</summary>
    private async Task Swing(Action? onEnded)
    {
        double deadline = GameTime.Now + Timeout;
        isArmed = isSwinging = true;
        Character.AnimationHandler?.OnTriggerEvent += OnEvent;
        try
        {
            await Character.Until(() => !isArmed || GameTime.Now > deadline);
        }
        finally
        {
            Character.AnimationHandler?.OnTriggerEvent -= OnEvent;
            isArmed = isSwinging = false;
            RestartInterval();
            onEnded?.Invoke();
        }
    }

    private void OnEvent(string name)
    {
        if (!isArmed || name != StepAnimation.ATTACK_TRACKING)
            return;

        isArmed = false;
        Character.PlayOneOf(SlashSFXs);
        Vector2 from = GetDamagePosition();
        if (Physics.CircleCastAll(from, Range, facing * Range, hits, Mask) > 0)
            GameObjectSpawner.Get<EffectAbstract>(SlashRef).ActiveTowards(from, facing);

        for (int i = 0; i < Math.Min(hits.Count, MostAtOnce); i++)
        {
            if (hits[i].Collider.Object.FindAbove<ITarget>() is { IsDead: false } target && target != Character)
                target.GetHit(new DamageSource(Character, target as ActorBase, GetDamage(), this), target as IDamageDealer);
        }
    }
}
