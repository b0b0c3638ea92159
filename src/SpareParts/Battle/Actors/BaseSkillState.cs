using Game.Data;

namespace Game.Battle;

/// <summary>A state with a cooldown of its own, which starts each time the state is entered.</summary>
public class BaseSkillState : BaseState
{
    private Stat cooldown = new();
    private double readyAt = double.NegativeInfinity;

    public ValueConfigSearch ValueCooldown { get; init; } = new("", "2");

    public int SkillId { get; init; }

    public bool DisableCooldown { get; set; }

    /// <summary>Reads the value with its modifiers, writes the base.</summary>
    public float Cooldown
    {
        get => cooldown.Value;
        set => cooldown.BaseValue = value;
    }

    /// <summary>Seconds that are left.</summary>
    public float CooldownTimer => (float)Math.Clamp(readyAt - Clock.Now, 0, MathF.Max(Cooldown, 0));

    public bool IsCoolingDown => Clock.Now < readyAt;

    public override void InitializeStateMachine() => cooldown = new Stat(ValueCooldown.For(Character.Object));

    public override void Enter()
    {
        base.Enter();
        if (!DisableCooldown && Cooldown > 0)
            readyAt = Clock.Now + Cooldown;
    }

    /// <summary>Ends the running cooldown and sets the length of the following ones.</summary>
    public void ResetCoolDown(float time) => (Cooldown, readyAt) = (time, double.NegativeInfinity);
}

/// <summary>A second class of the same state, since a machine holds one state of each class.</summary>
public sealed class SharedSkillState : BaseSkillState;
