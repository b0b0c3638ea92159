/*
 * Show turns loot data into texts and a new icon, puts them into the one window that the
 * constructor built, and then calls the panel's own Show. Describe chooses the texts by the type
 * of the data. The label reads the description field, so a later call replaces the text in place.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>A window with details about one reward, item or currency.</summary>
public sealed class UITooltipPanel : Panel
{
    private readonly UIInventorySlot slot = new() { IsFocusable = false };
    private readonly UIWindow window;
    private string description = "";

    public UITooltipPanel() => Content = window = new UIWindow
    {
        HasClose = true,
        Width = 620,
        Body = new Row
        {
            Spacing = 28,
            Padding = new Edges(4, 12, 4, 4),
            Children = [slot, new Label { Text = () => description, Style = TextStyle.Body, Wraps = true, Grow = 1, TextAlign = new Vector2(0, 0.5f) }],
        },
    };

    public ILootData? Data { get; private set; }

    public void Show(ILootData data)
    {
        Data = data;
        (string? title, description) = Describe(data);
        // A null title also clears the one from an earlier call, and the window then hides its
        // ribbon.
        window.TitleText = title == null ? null : () => title;

        UIGeneralBaseIcon icon = UIHelper.CreateLootIcon(data);
        // The amount is hidden only for data with a title, such as a resource; equipment and
        // heroes have none and keep their icon unchanged.
        if (title != null)
            (icon as UILootItemBase)?.HideAmount();
        slot.SetItem(icon);
        Show();
    }

    /// <summary>
    /// The order of the equipment cases matters: a known entity wins over a random type, and the
    /// last case takes the rest.
    /// </summary>
    private static (string? Title, string Description) Describe(ILootData data) => data switch
    {
        ResourceData resource => (resource.Resource.GetLocalize(), Localized($"Use for/use_{resource.Resource}")),
        EquipmentData { EquipmentEntity: { } row } => (null, Localized($"Equipment_Description/{row.Id}")),
        EquipmentData { IsRandomType: true } item => (null, Localized($"Use for/use_Equipment_{item.Rarity}")),
        EquipmentData item => (null, item.ToText()),
        HeroData hero => (null, Localized($"Use for/use_{hero.HeroType}_Hero")),
        ExpData => (Localized("Resource/Exp"), Localized("Use for/use_Exp")),
        SkillTreeLootData node => (Localized($"Stat/{node.StatKey}"), node.GetDescription()),
        BuffData buff => (buff.GetName(), buff.Description()),
        _ => (null, data.ToText()),
    };

    private static string Localized(string key) => LocalizeText.GetLocalize(key);
}
