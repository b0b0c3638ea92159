using Game.Core;

namespace Game.Data;

/// <summary>A card as tooltips describe it.</summary>
public sealed class BuffData(EBuff buff) : LootData
{
    public EBuff BuffType { get; } = buff;

    /// <summary>How often it was taken in the running battle, and when; null if it is not held there.</summary>
    public BuffSave? DataBuff { get; } = DataManager.Features.RunningCards?.Invoke()?.BuffEquipped.GetValueOrDefault(buff);

    public string GetName() => LocalizeText.GetLocalize($"Buff_Name/{BuffType}");

    public string Description() => LocalizeText.GetLocalize($"Buff_Description/{BuffType}");

    public override ILootData CloneData() => this;
}
