namespace Game.UI;

/// <summary>Called for each slot of a reward pop-up after it is filled.</summary>
public delegate void OnSpawnInventorySlotReward(UIInventorySlot slot);
