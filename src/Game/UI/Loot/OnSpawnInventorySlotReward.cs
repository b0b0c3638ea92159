namespace Game.UI;

/// <summary>Called for each slot that a reward pop-up has filled.</summary>
public delegate void OnSpawnInventorySlotReward(UIInventorySlot slot);
