using System.Numerics;

namespace Game.UI;

/// <summary>An offer at the side of a screen, with a frame for its rarity and the remaining time.</summary>
public class UIOfferButton : UIPictureButton
{
    private Sprite frame = Sprites.Get("ui-kit-4/offer.common");

    public UIOfferButton() : base(128, 128, 104, new Vector2(0, 8), 2, TextStyle.Label)
    {
    }

    /// <summary>The name of a frame, such as "rare" or "epic".</summary>
    public string Frame
    {
        init => frame = Sprites.Get($"ui-kit-4/offer.{value}");
    }

    /// <summary>When the offer ends, in UTC.</summary>
    public Func<DateTime>? End
    {
        init
        {
            if (value != null)
                Add(new UICountdown { End = value, Anchor = Anchor.Bottom.By(0.5f, 1) });
        }
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        IsGrey = !IsUsable;
    }

    protected override void Draw(Batch batch) =>
        batch.Image(frame, Matrix3x2.Identity, DrawnArea, IsPressed ? Color.Hex("D8D2EE") : Color.White);
}
