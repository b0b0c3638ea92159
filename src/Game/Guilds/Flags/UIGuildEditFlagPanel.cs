using System.Numerics;
using Game.Core;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The flag editor. It works on a copy, so closing it without saving changes nothing.</summary>
public sealed class UIGuildEditFlagPanel : BaseGuildDialog
{
    private static readonly EGuildEditFlag[] Parts = [EGuildEditFlag.Shape, EGuildEditFlag.Texture, EGuildEditFlag.Color, EGuildEditFlag.Symbol];

    private readonly GuildFlagModel flagModel = new();
    private readonly UIGuildFlagPreview flagPreview;
    private readonly Func<EGuildEditFlag, int> countOf;

    public UIGuildEditFlagPanel(GuildTextureFlagTable pictures, GuildColorFlagTable colours)
    {
        countOf = part => part == EGuildEditFlag.Color ? colours.Size : pictures.Require(part).Count;
        flagPreview = new UIGuildFlagPreview { Flag = () => flagModel, Height = 640, IsWaving = true };
        UITabControl tabs = new()
        {
            Margin = new Edges(0, 0, 0, 116),
            Tabs = [.. Parts.Select(part => (new UIButtonTab { Name = $"Tab{part}", Key = $"Guild/Title_Flag_{part}", Width = 220 }, Page(part)))],
        };
        Row buttons = new()
        {
            Anchor = Anchor.BottomRight,
            Spacing = Kit.Gap,
            Children =
            [
                new UIBaseButton
                {
                    Name = "ButtonRandom",
                    Key = "Guild/Title_Random",
                    Icon = static () => "guild-icons/die",
                    IconSize = 60,
                    MinWidth = 300,
                    Sound = "Guild/Die",
                    Clicked = OnRandomGuildFlagClicked,
                },
                new UIBaseButton { Name = "ButtonSaveFlag", Key = "Guild/Title_SaveFlag", Look = ButtonLook.Primary, IsDefault = true, MinWidth = 340, Clicked = OnSaveImageGuildClicked },
            ],
        };
        Content = new UIWindow
        {
            Title = "Guild/Title_EditFlag",
            HasClose = true,
            Size = new Vector2(1740, 930),
            At = new Vector2(0, -20),
            Body = new Row
            {
                Spacing = 28,
                Align = Align.Stretch,
                Children =
                [
                    new Plate(Kit.Well) { Width = 650, Children = [new Image(Kit.Glow) { Size = new Vector2(640), Alpha = 0.35f }, flagPreview] },
                    new Widget { Grow = 1, Children = [tabs, buttons] },
                ],
            },
        };
    }

    public override void PostInit() => Listen(EventKey.PickFlagEvent, flagPreview.Punch);

    public void Show(GuildFlagModel current)
    {
        flagModel.Ids = new(current.Ids);
        Show();
    }

    private UIContentTab Page(EGuildEditFlag part)
    {
        int count = countOf(part);
        Vector2 cell = count switch { <= 6 => new(290, 258), <= 8 => new(214, 258), <= 12 => new(214, 168), _ => new(142, 168) };
        Grid tiles = new() { Anchor = Anchor.Fill, Cell = cell, Spacing = new Vector2(12), Align = Align.Center };
        for (int id = 0; id < count; id++)
            tiles.Add(new UIGuildEditFlagTile(flagModel, part, id, cell.Y));
        return new UIContentTab { Children = [tiles] };
    }

    private void OnRandomGuildFlagClicked()
    {
        foreach (EGuildEditFlag part in Parts)
            flagModel[part] = Dice.Range(0, countOf(part));
        Messenger.Broadcast(EventKey.PickFlagEvent);
    }

    private void OnSaveImageGuildClicked()
    {
        Messenger.Broadcast(EventKey.SaveImageGuild, new GuildFlagModel { Ids = new(flagModel.Ids) });
        Close();
    }
}
