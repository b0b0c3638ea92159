using System.Numerics;

namespace Game.UI;

/// <summary>A small button that consists of its icon only.</summary>
public abstract class UIIconButton : UIBaseButton
{
    private readonly Sprite normal;
    private readonly Sprite pressed;

    protected UIIconButton(float size, string normal, string pressed)
    {
        this.normal = Sprites.Get(normal);
        this.pressed = Sprites.Get(pressed);
        Look = ButtonLook.None;
        MinWidth = 0;
        Size = new Vector2(size);
        Padding = 0;
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        IsGrey = !IsUsable;
    }

    protected override void Draw(Batch batch) => batch.Image(IsPressed ? pressed : normal, Matrix3x2.Identity, DrawnArea, Color.White);
}
