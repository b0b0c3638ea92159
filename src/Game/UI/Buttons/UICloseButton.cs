using System.Numerics;

namespace Game.UI;

/// <summary>The red cross in the corner of a window.</summary>
public sealed class UICloseButton : UIBaseButton
{
    public UICloseButton()
    {
        Look = ButtonLook.None;
        Size = new Vector2(72);
        Padding = 0;
        Add(new UIButtonClosePanel());
    }

    protected override void Draw(Batch batch) =>
        batch.Image(Sprites.Get(IsPressed ? Kit.ClosePressed : Kit.Close), Matrix3x2.Identity, DrawnArea, Color.White);
}
