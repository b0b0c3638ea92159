using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The hit of every gun: it hurts, applies statuses, and uses up what lets the bullet fly on.</summary>
public class InstantImpactHandler : ImpactHandler
{
    // Offered to listeners with each hit, and used again.
    private readonly ModifierSource damage = new(0f);
    private Stat? wallFlight;
    private int wallStep;

    /// <summary>Flies through walls.</summary>
    public bool IgnoreGround { get; set; }

    /// <summary>Its sparks fly where its tip touched.</summary>
    private float NoseLength => Find<BoxCollider>() is { } box ? box.Offset.X + box.Size.X / 2 : 0;

    protected bool Pierce() => Base.CurrentPiercing < Base.MaxPiercing;

    public bool Bounce() => Base.CurrentBounce < Base.MaxBounce;

    protected bool Ricochet() => Base.CanRicochet && Base.CurrentRicochet < Base.MaxRicochet;

    public override void Impact(ITarget? target)
    {
        if (target == null ? IsDeafToWall() : !CanHit(target))
            return;

        if (target != null)
            Hurt(target);
        ApplyStatus(target);
        GameObjectSpawner.Get<EffectAbstract>(ImpactEffect).Active(Base.Position + Base.Forward * NoseLength);

        if (target == null ? !FliesOnFromWall() : !FliesOnFrom())
            Base.Object.SetActive(false);
        Messenger.Broadcast(EventKey.OnBulletImpact, Base, target);
    }

    /// <summary>Ends the flight, unless it can still bounce.</summary>
    public override void ForceImpact()
    {
        (bool ignoresGround, bool endsAtGround) = (IgnoreGround, Base.DestroyOnImpactGround);
        (IgnoreGround, Base.DestroyOnImpactGround, wallFlight) = (false, true, null);
        Impact(null);
        (IgnoreGround, Base.DestroyOnImpactGround) = (ignoresGround, endsAtGround);
    }

    private bool CanHit(ITarget target) =>
        target != (object)Base && !target.IsDead && Base.Caster?.AttackHandler?.IsValid(target.GetCharacterType()) == true;

    /// <summary>Ground is made of many pieces: those touched in one step are one wall.</summary>
    private bool IsDeafToWall()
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

/// <summary>A thrown blade's hit.</summary>
public sealed class BoomerangInstantImpactHandler : InstantImpactHandler;
