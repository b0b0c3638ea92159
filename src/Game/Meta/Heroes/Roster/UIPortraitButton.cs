using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>A square portrait of a hero or skin in a frame that lights up while it is selected. A locked one is darkened.</summary>
public abstract class UIPortraitButton : UIBaseButton
{
    private static readonly Color LockedTint = Color.Hex("948CBA");

    protected UIPortraitButton(float size, Func<Phrase> portrait)
    {
        Look = ButtonLook.None;
        MinWidth = 0;
        Padding = 0;
        Size = new Vector2(size);
        Sound = "SFX/UI/sfx_tab";
        Add(new Image("heroes/portrait.glow") { Size = new Vector2(size * 1.3f), IsShown = () => IsSelected, TouchMode = TouchMode.Transparent });
        Add(new Image { Sprite = portrait, Size = new Vector2(size * 0.92f), TintOf = () => IsLocked ? LockedTint : Color.White });
        Add(new Image { Sprite = () => IsSelected ? "heroes/portrait.frame.on" : "heroes/portrait.frame", Size = new Vector2(size) });
        Add(new Image("features-2/lock") { Anchor = Anchor.BottomRight, Size = new Vector2(size * 0.3f), At = new Vector2(-2, 4), IsShown = () => IsLocked });
    }

    public abstract bool IsSelected { get; }

    public abstract bool IsLocked { get; }
}
