using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>A window about one reward, item or currency.</summary>
public sealed class UITooltipPanel : Panel
{
    private readonly UIInventorySlot slot = new();
    private readonly UIWindow window;
    private string description = "";

    public UITooltipPanel()
    {
        Content = window = new UIWindow
        {
            HasClose = true,
            TitleText = () => "",
            Width = 620,
            Body = new Row
            {
                Spacing = 28,
                Padding = new Edges(4, 12, 4, 4),
                Children = [slot, new Label { Text = () => description, Style = TextStyle.Body, Wraps = true, Grow = 1, TextAlign = new Vector2(0, 0.5f) }],
            },
        };
        Veil!.Closes = true;
    }

    public ILootData? Data { get; private set; }

    public void Show(ILootData data)
    {
        Data = data;
        (string title, description) = Tell(data);
        window.TitleText = () => title;
        slot.SetItem(UIHelper.CreateLootIcon(data));
        Show();
    }

    private static (string Title, string Description) Tell(ILootData data) => data switch
    {
        ResourceData resource => (Localized($"Resource/{resource.Resource}"), Localized($"Use for/use_{resource.Resource}")),
        ExpData => (Localized("Resource/Exp"), Localized("Use for/use_Exp")),
        EquipmentData item => (Localized($"Equipment_Name/{item.IdString}"), Localized($"Equipment_Description/{item.IdString}")),
        HeroData hero => (Localized($"Hero_Name/{hero.HeroType}"), Localized($"Hero_Description/{hero.HeroType}")),
        BuffData buff => (buff.GetName(), buff.Description()),
        _ => (data.ToText(), ""),
    };

    private static string Localized(string key) => LocalizeText.GetLocalize(key);
}
