using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Fires a figure of bullets where its skill object ends with its last hit, standing on the surface that was hit.</summary>
public sealed class SpawnPatternBulletOnDespawn : Component, IBeforeDestroyObject
{
    private const float ProbeLength = 3;

    /// <summary>The address of a template with a <see cref="PatternBulletHellBase"/>.</summary>
    public required string PatternPrefab { get; init; }

    /// <summary>The template of the figure's bullets, with their size, damage, speed and hit limit.</summary>
    public required SkillBullet MiniBullet { get; init; }

    public void Action(Collider collision)
    {
        if (Get<CharacterObjectBase>().Caster is not { } caster)
            return;

        Vector2 behind = Position - Forward;
        Vector2 up = Physics.Ray(behind, Forward * ProbeLength, Layers.Ground | Layers.HitBox)?.Normal ?? Vector2.UnitY;
        PatternBulletHellBase pattern = SkillBullet.Place<PatternBulletHellBase>(PatternPrefab, behind, GameUtility.GetAngle(up) - 90);
        pattern.Prepare(MiniBullet.BulletTemplate, caster);
        pattern.Arm(MiniBullet, caster);
        pattern.Play();
    }
}
