using Game.Data;

namespace Game.Battle;

/// <summary>The one hold that all nets share: the net that was entered last has it, and only that net lets go.</summary>
internal sealed class SpiderSlowMark
{
    private SpiderTileNet? current;
    private ActorBase? target;
    private StatModifier slow = new();

    /// <summary>The time of the last catch or release.</summary>
    public double LastTrigger { get; private set; } = double.NegativeInfinity;

    public void Hold(SpiderTileNet net, ActorBase hero, float drag, float speedMultiplier)
    {
        LetGo(current);
        (current, target, LastTrigger) = (net, hero, Clock.Now);
        slow = new StatModifier(EStatMod.PercentMul, speedMultiplier);
        hero.Stats.AddModifier(StatKey.SpeedMove, slow, this);
        hero.MoveHandler?.BonusDrag = drag;
        hero.MoveHandler?.ResetJump();
    }

    public void LetGo(SpiderTileNet? net)
    {
        if (net != current || target == null)
            return;

        target.Stats.RemoveModifier(StatKey.SpeedMove, slow);
        target.MoveHandler?.BonusDrag = 0;
        (current, target, LastTrigger) = (null, null, Clock.Now);
    }
}
