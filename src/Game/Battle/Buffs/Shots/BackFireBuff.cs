namespace Game.Battle;

/// <summary>Each play adds a pattern that fires backwards to the owner's gun.</summary>
public sealed class BackFireBuff : AbstractBuff
{
    /// <summary>Degrees by which each further pattern points higher, so that their bullets do not cover each other.</summary>
    private const float PitchPerPattern = 8;

    private readonly List<(GunBase Gun, ShootPatternBase Pattern)> added = [];

    public override void Play()
    {
        if (Caster.WeaponHandler?.CurrentWeapon is GunBase gun)
            added.Add((gun, gun.AddShootPattern(new BackShootPattern { Pitch = PitchPerPattern * added.Count })));
    }

    public override void Exit()
    {
        foreach ((GunBase gun, ShootPatternBase pattern) in added)
            gun.RemoveShootPattern(pattern);

        base.Exit();
    }
}
