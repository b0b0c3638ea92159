using Game.Core;

namespace Game.Data;

/// <summary>A buff card that is active in the running battle, as tooltips describe it.</summary>
public sealed class BuffData(EBuff buff) : LootData
{
    public EBuff BuffType { get; } = buff;

    /// <summary>How often it was taken, and when.</summary>
    public BuffSave DataBuff { get; } = DataManager.Features.RunningCards?.Invoke()?.BuffEquipped.GetValueOrDefault(buff)
        ?? throw new InvalidOperationException($"{buff} is not held in a running battle");

    public string GetName() => LocalizeText.GetLocalize($"Buff_Name/{BuffType}");

    public string Description() => LocalizeText.GetLocalize($"Buff_Description/{BuffType}");

    public override ILootData CloneData() => this;
}
