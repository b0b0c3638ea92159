using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The hits of ordinary bullets: damage, statuses, and the bullet's piercing, bounces and ricochets.</summary>
public class InstantImpactHandler : ImpactHandler
{
    // Reused for each hit; listeners modify it.
    private readonly ModifierSource damage = new(0f);
    private Stat? wallFlight;
    private int wallStep;

    /// <summary>The bullet flies through walls.</summary>
    public bool IgnoreGround { get; set; }

    /// <summary>The distance from the bullet's centre to its tip, where the impact effect is shown.</summary>
    private float NoseLength => Find<BoxCollider>() is { } box ? box.Offset.X + box.Size.X / 2 : 0;

    protected bool Pierce() => Base.CurrentPiercing < Base.MaxPiercing;

    public bool Bounce() => Base.CurrentBounce < Base.MaxBounce;

    protected bool Ricochet() => Base.CanRicochet && Base.CurrentRicochet < Base.MaxRicochet;

    public override void Impact(ITarget? target)
    {
        if (target == null ? IgnoresWall() : !CanHit(target))
            return;

        if (target != null)
            Hurt(target);
        ApplyStatus(target);
        GameObjectSpawner.Get<EffectAbstract>(ImpactEffect).Active(Base.Position + Base.Forward * NoseLength);

        if (target == null ? !FliesOnFromWall() : !FliesOnFrom())
            Base.Object.SetActive(false);
        Messenger.Broadcast(EventKey.OnBulletImpact, Base, target);
    }

    /// <summary>Ends the flight, unless the bullet has bounces left.</summary>
    public override void ForceImpact()
    {
        (bool ignoresGround, bool endsAtGround) = (IgnoreGround, Base.DestroyOnImpactGround);
        (IgnoreGround, Base.DestroyOnImpactGround, wallFlight) = (false, true, null);
        Impact(null);
        (IgnoreGround, Base.DestroyOnImpactGround) = (ignoresGround, endsAtGround);
    }

    private bool CanHit(ITarget target) =>
        target != (object)Base && !target.IsDead && Base.Caster?.AttackHandler?.IsValid(target.GetCharacterType()) == true;

    /// <summary>A wall is made of several colliders; those touched in one step count once.</summary>
    private bool IgnoresWall()
    {
        int step = Host.Current.Time.Steps;
        if (IgnoreGround || (wallFlight == Base.DmgStat && wallStep == step))
            return true;

        (wallFlight, wallStep) = (Base.DmgStat, step);
        return false;
    }

    private void Hurt(ITarget target)
    {
        float value = Base.DmgStat.Value;
        if (value == 0 || target.GetCharacterType() == ECharacterType.Object)
            return;

        damage.Stat.ClearModifiers();
        damage.Value = value;
        Messenger.Broadcast(EventKey.BulletImpact, Base, damage);
        if (damage.Value != 0)
            value = damage.Value;

        target.GetHit(new DamageSource(Base.Caster, target as ActorBase, value, Base) { PosHit = Position }, Base);
    }

    private bool FliesOnFrom()
    {
        bool pierces = Pierce();
        bool ricochets = Ricochet();
        if (pierces)
            Base.CurrentPiercing++;
        if (ricochets)
            Base.CurrentRicochet++;
        return pierces || ricochets || !Base.DestroyOnImpact;
    }

    private bool FliesOnFromWall()
    {
        if (!Bounce())
            return !Base.DestroyOnImpactGround;

        Base.CurrentBounce++;
        return true;
    }
}
