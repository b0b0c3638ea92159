using System.Numerics;

namespace Game.UI;

/// <summary>Goes to the previous or next page. When there is no such page, it is invisible but still takes up space.</summary>
public sealed class UIArrowButton : Widget
{
    /// <param name="direction">-1 points left, 1 right.</param>
    /// <param name="hasPage">Read every frame.</param>
    /// <param name="turn">Called on click.</param>
    public UIArrowButton(int direction, Func<bool> hasPage, Action turn)
    {
        Size = new Vector2(88);
        Add(new UIBaseButton
        {
            Name = direction < 0 ? "ButtonPrevious" : "ButtonNext",
            MinWidth = 0,
            Size = new Vector2(88),
            Padding = new Edges(0, 2, 0, 14),
            Icon = static () => Kit.Arrow,
            IconSize = 54,
            FacesLeft = direction < 0,
            Clicked = turn,
            IsShown = hasPage,
        });
    }
}
