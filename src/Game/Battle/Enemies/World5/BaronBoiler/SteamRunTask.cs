using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Drives towards the target as far as the wall of a boss room, and back past the middle. The caster's body does the damage.</summary>
public sealed class SteamRunTask : SkillTask
{
    /// <summary>A leg that something blocks is given up after this time.</summary>
    private const float LongestLeg = 4;

    /// <summary>Added to the caster's speed.</summary>
    public ValueConfigSearch Velocity { get; init; } = new("[{0}]Run_Velocity");

    /// <summary>The distance from the middle of the room at which it turns.</summary>
    public ValueConfigSearch TurnAt { get; init; } = new("[{0}]Run_TurnAt");

    /// <summary>Seconds at the wall, in which a hero who has jumped over it can land.</summary>
    public ValueConfigSearch TurnPause { get; init; } = new("[{0}]Run_TurnPause");

    /// <summary>The distance from the middle at which it stops, on the other side.</summary>
    public ValueConfigSearch StopAt { get; init; } = new("[{0}]Run_StopAt");

    protected override async Task Act()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        MoveHandler mover = Mover;
        float side = SideOf(target);
        using IDisposable speed = Caster.Stats.Modify(StatKey.SpeedMove, EStatMod.Flat, Velocity.For(Caster), this);
        using IDisposable sound = Caster.LoopSound("Boiler/Run");
        try
        {
            await Drive(side, TurnAt.For(Caster));
            Mover.Stop(false);
            await Wait(TurnPause.For(Caster));
            await Drive(-side, StopAt.For(Caster));
            Face(SideOf(target));
        }
        finally
        {
            // The move handler would keep the raised speed until its next order.
            mover.Stop();
        }
    }

    private async Task Drive(float side, float distance)
    {
        Face(side);
        for (float time = 0; time < LongestLeg && Caster.Position.X * side < distance; time += GameTime.Delta)
        {
            Mover.Move(new Vector2(side, 0));
            await NextStep();
        }
    }
}
