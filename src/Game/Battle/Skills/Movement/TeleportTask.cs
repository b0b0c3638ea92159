using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>After a delay, teleports a flyer to a free point of the area that it flies in.</summary>
public sealed class TeleportTask : SkillTask
{
    /// <summary>Seconds.</summary>
    public required ValueConfigSearch DelayToTeleport { get; init; }

    protected override async Task Act()
    {
        ActorRandomFlyInAreaItselfState area = Caster.Machine.GetState<ActorRandomFlyInAreaItselfState>()
            ?? throw GiveUp($"needs the state {nameof(ActorRandomFlyInAreaItselfState)}");
        Vector2 destination = area.GetNewPosition();
        if (Caster.GetCharacterType() != ECharacterType.Boss)
            AtCastEnd(Caster.HideHealthBar().Dispose);

        await Wait(DelayToTeleport.For(Caster));
        Caster.SetPosition(destination);
    }
}
