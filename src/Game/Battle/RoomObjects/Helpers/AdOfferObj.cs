using Game.Core;
using Game.UI;

namespace Game.Battle;

/// <summary>A stall in a supply room. It opens the offer of cards for an ad when the hero touches it.</summary>
public sealed class AdOfferObj : Component
{
    private const string PanelAddress = "Panel/UIAdOfferPanel";

    public static SceneObject Create()
    {
        AdOfferObj offer = new();
        return new SceneObject
        {
            Layer = LayerId.Zone,
            Components = [offer, RoomObject.Picture("room-extras/stall"), RoomObject.Zone(1, 2), RoomObject.OnTouch(offer.Trigger)],
        };
    }

    public void Trigger() => PanelManager.Create(PanelAddress, static panel => panel.Show());
}
