/*
 * Builds a star that keeps no state of its own: its icon asks isSelected at each evaluation, so
 * one tap can change several stars without messages between them.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>One star of the rating panel.</summary>
internal sealed class RateStar : UIBaseButton
{
    public RateStar(int id, Func<bool> isSelected, Action<int> onSelected)
    {
        Name = $"ButtonStar{id}";
        Look = ButtonLook.None;
        Size = new Vector2(128);
        Padding = 0;
        Icon = () => isSelected() ? "online/star.on" : "online/star.off";
        IconSize = 124;
        Sound = AddressableName.SFX_Star;
        Clicked = () => onSelected(id);
    }
}
