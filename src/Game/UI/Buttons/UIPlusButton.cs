using System.Numerics;

namespace Game.UI;

/// <summary>The green cross on a counter.</summary>
public sealed class UIPlusButton : UIBaseButton
{
    public UIPlusButton()
    {
        Look = ButtonLook.None;
        Size = new Vector2(52);
        MinWidth = 0;
        Padding = 0;
    }

    protected override void Draw(Batch batch) =>
        batch.Image(Sprites.Get(IsPressed ? Kit.PlusPressed : Kit.Plus), Matrix3x2.Identity, DrawnArea, Color.White);
}
