using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>An icon and an amount, for prices, costs and small rewards.</summary>
public class UIIconText : Row
{
    private readonly Image resourceImg = new() { Size = new Vector2(48) };
    private readonly Image subResourceImg = new() { Size = new Vector2(30), IsActive = false };
    private readonly Label valueTxt = new() { Style = TextStyle.Label };
    private string text = "";

    public UIIconText()
    {
        Spacing = 8;
        valueTxt.Text = () => text;
        resourceImg.Add(subResourceImg);
        Add(resourceImg);
        Add(valueTxt);
    }

    public TextStyle Style
    {
        init => valueTxt.Style = value;
    }

    public string Text => text;

    /// <summary>Shows a resource or experience. Other kinds change nothing.</summary>
    public void Set(ILootData? data)
    {
        subResourceImg.SetActive(false);
        if (data is not (ResourceData or ExpData))
            return;

        LootLook look = LootLook.Of(data);
        (Sprite? picture, text) = (look.Picture, look.Amount);
        if (data is ResourceData { IsEquipmentFragment: true })
        {
            subResourceImg.Show(picture);
            subResourceImg.SetActive(true);
            picture = ResourcesLoader.GetSprite(AtlasName.Resources, "Frame");
        }

        resourceImg.Show(picture);
    }

    public void Set(Sprite sprite, string count)
    {
        subResourceImg.SetActive(false);
        resourceImg.Show(sprite);
        text = $"x{count}";
    }

    /// <summary>Shows the owned and the required amount, in green when it is enough.</summary>
    public void Set(ResourceData data, long owned)
    {
        Set(data);
        text = CoreExtension.FormatRequire(owned, data.Value);
    }

    public void SetAmountFormat(string text) => this.text = text;
}
