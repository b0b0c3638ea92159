using Game.Data;

namespace Game.Battle;

/// <summary>A buff that consists of the stat modifiers of its level.</summary>
public class PassiveBuff : AbstractBuff
{
    /// <summary>The address of an effect that is shown at every play; empty for none.</summary>
    public string EffectId { get; init; } = "";

    public override void Play()
    {
        foreach (StatKey key in BuffData.StatRefer.GetAllModifier().Keys)
            AddToOwner(key);

        if (EffectId != "")
            ShowEffect(EffectId);
    }
}
