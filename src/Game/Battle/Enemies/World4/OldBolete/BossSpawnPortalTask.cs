using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Opens a portal near the caster's attack point and completes. What the portal does is up to its template.</summary>
public sealed class BossSpawnPortalTask : InstantSkillTask
{
    /// <summary>The address of a template with a <see cref="CharacterObjectBase"/>.</summary>
    public required string PortalRef { get; init; }

    /// <summary>From the attack point, in the world.</summary>
    public Vector2 Offset { get; init; }

    public override void Check(SkillCheck check) => check.Template(PortalRef);

    protected override void Apply()
    {
        CharacterObjectBase portal = GameObjectSpawner.Get<CharacterObjectBase>(PortalRef, EPool.Temporary);
        portal.Object.Teleport(Weapons.GetCurrentAttackPoint().Position + Offset);
        portal.SetCaster(Caster);
        portal.Play();
    }
}
