using Game.Data;

namespace Game.Battle;

/// <summary>A bullet that carries smaller ones, which share its caster and hit limit and deal a part of its damage.</summary>
public sealed class BulletSimpleDamageObjectHasMiniBullet : BulletSimpleDamageObject
{
    /// <summary>They are children of this bullet's object.</summary>
    public required IReadOnlyList<BulletSimpleDamageObject> MiniBullets { get; init; }

    /// <summary>The factor of this bullet's damage.</summary>
    public required ValueConfigSearch DmgMiniBullet { get; init; }

    public override Stat DmgStat
    {
        set
        {
            base.DmgStat = value;
            foreach (BulletSimpleDamageObject mini in MiniBullets)
                mini.DmgStat = new Stat(value.Value * DmgMiniBullet.FloatValue);
        }
    }

    public override void SetMaxHit(int maxHit)
    {
        base.SetMaxHit(maxHit);
        foreach (BulletSimpleDamageObject mini in MiniBullets)
            mini.SetMaxHit(maxHit);
    }

    public override void SetCaster(ActorBase? caster)
    {
        base.SetCaster(caster);
        foreach (BulletSimpleDamageObject mini in MiniBullets)
            mini.SetCaster(caster);
    }

    public override void Play()
    {
        base.Play();
        foreach (BulletSimpleDamageObject mini in MiniBullets)
            mini.Play();
    }
}
