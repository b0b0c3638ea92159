namespace Game.Battle;

/// <summary>Fires its burst when the attack animation has ended, not at its event.</summary>
public class DropObjectTask : RangeShotTask
{
    protected override string? RequiredEvent => null;

    protected override void OnEventTracking(string eventName)
    {
    }

    protected override void OnCompleteTracking() => OnAttackTracking(Pos);
}
