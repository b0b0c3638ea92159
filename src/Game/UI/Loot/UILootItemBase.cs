using System.Numerics;
using Game.Data;

namespace Game.UI;

/// <summary>The icon of any reward, with its amount.</summary>
public class UILootItemBase : UIGeneralBaseIcon
{
    private const float FullSize = 92;

    private readonly Image picture = new() { Size = new Vector2(FullSize) };
    private readonly Label amountTxt = new() { Style = TextStyle.Number with { Size = 26 }, Anchor = Anchor.BottomRight, Margin = new Edges(4, 0, 10, 6) };
    private LootLook look;

    public UILootItemBase()
    {
        Anchor = Anchor.Fill;
        amountTxt.Text = () => look.Amount;
        Add(picture);
        Add(amountTxt);
    }

    public override Sprite? Picture => look.Picture;

    public override ERarity? Rarity => look.Rarity;

    public override void SetData(ILootData data)
    {
        base.SetData(data);
        look = LootLook.Of(data);
        picture.Show(look.Picture);
        // Keeps the amount clear of the rarity marks at the frame's lower edge.
        amountTxt.Margin = amountTxt.Margin with { Bottom = look.Rarity == null ? 6 : 18 };
    }

    public void HideAmount() => look = look with { Amount = "" };

    public override void SetSizeImage(float size) => picture.Size = new Vector2(FullSize * size);
}
