using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>The button that draws new cards. It shows the price and the key that presses it.</summary>
internal sealed class UIButtonReroll : UIBaseButton
{
    public UIButtonReroll(ResourceData price)
    {
        Name = "ButtonReroll";
        Key = "SkillChoice/Reroll";
        (Spends, IsDear) = (true, price.Resource == EResource.Gem);

        Face.Add(new UIKeyCap("R"), index: 0);
        Face.Add(new Image { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Resources, price.Resource)?.Name, Size = new Vector2(52) });
        Face.Add(new Label
        {
            Text = () => $"{price.Value}",
            Style = TextStyle.Button,
            TintOf = () => DataManager.Save.Resources.HasResource(price) ? Color.White : Kit.Bad,
        });
    }
}
