namespace Game.UI;

/// <summary>Called when a slot that holds something is clicked.</summary>
public delegate void InventorySlotOnClickItem(UIInventorySlot slot, UIGeneralBaseIcon item);
