namespace Game.UI;

/// <summary>Told for each slot that a reward pop-up has filled.</summary>
public delegate void OnSpawnInventorySlotReward(UIInventorySlot slot);
