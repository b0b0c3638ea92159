namespace Game.Battle;

/// <summary>The line and beam that the Herald and the Voidguard fire, each with its own rows.</summary>
internal static class ThroneBeam
{
    /// <param name="windUp">The animation whose attack event shows the line.</param>
    /// <param name="hold">The animation that loops from then on.</param>
    public static LaserAttackTask Step(string windUp, string hold, ShotPoint from, params BaseTask[] meanwhile) => new()
    {
        AnimationSkill = windUp,
        IdleSkill = hold,
        Pos = from,
        VFX_Name = "VFX_Enemy_Muzzle",
        LaserSize = new("[{0}]Laser_Size"),
        LaserDmg = new("[{0}]Laser_Dmg"),
        LaserAimDuration = new("[{0}]Laser_AimDuration"),
        LaserDelay = new("[{0}]Laser_Delay"),
        LaserDuration = new("[{0}]Laser_Duration"),
        LaserAttackRate = new("[{0}]Laser_AttackRate"),
        Meanwhile = [new ActorSetLockMovementTask(), .. meanwhile],
    };
}
