namespace Game.Battle;

/// <summary>Tuberosa: a leaf of the spin. It ends at its first contact, whatever its rows say about reflection.</summary>
public sealed class Boss20Skill3Leaf : BulletSimpleDamageObject
{
    public override void Play()
    {
        base.Play();
        SetMaxHit(1);
    }
}
