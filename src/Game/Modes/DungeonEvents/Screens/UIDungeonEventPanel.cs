/*
 * Lays out the cards once, in the constructor, for the events that the service lists as having
 * complete tables.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The resource dungeons side by side, a card for each.</summary>
public sealed class UIDungeonEventPanel : Panel
{
    public UIDungeonEventPanel(DungeonEventService dungeons)
    {
        Add(new UIWorldBackdrop { Tint = Color.Hex("8F8FB8") }, index: 0);
        Row content = new() { Spacing = 56, At = new Vector2(0, -56) };
        foreach (EDungeonEvent type in dungeons.Events)
        {
            // The count is read before the card is added, so the delays are 0, 0.07, 0.14 and so
            // on, and the cards enter one after another.
            UITweenFadeMove entrance = new() { Offset = new Vector2(0, -120), DelayIn = 0.07f * content.Children.Count };
            content.Add(new UIDungeonEventItem(dungeons, type) { Components = [entrance] });
        }

        Content = new Overlay { Children = [content, new UIScreenBar(EResource.Gold, EResource.BaseStone)] };
    }
}
