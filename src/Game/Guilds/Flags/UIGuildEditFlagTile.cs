using System.Numerics;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>One option of the flag editor. It previews the flag with that option; a symbol is shown alone.</summary>
internal sealed class UIGuildEditFlagTile : UIBaseButton
{
    private readonly GuildFlagModel flag;
    private readonly GuildFlagModel sample = new();
    private readonly EGuildEditFlag part;
    private readonly int id;

    public UIGuildEditFlagTile(GuildFlagModel flag, EGuildEditFlag part, int id, float height)
    {
        (this.flag, this.part, this.id) = (flag, part, id);
        Name = $"Tile{part}{id}";
        Look = ButtonLook.None;
        Height = height;
        Padding = 0;
        Sound = "Guild/Cloth";
        Add<Widget>(part == EGuildEditFlag.Symbol
            ? new Image($"Guild/{Host.Current.Get<GuildTextureFlagTable>().Require(part)[id].Path}") { Size = new Vector2(104) }
            : new UIGuildFlagPreview { Flag = () => sample, Height = height - 40 });
        Add(new Image("ui-kit-4/check") { Size = new Vector2(44), Anchor = Anchor.BottomRight, At = new Vector2(-6, 8), IsShown = () => flag[part] == id });
    }

    protected override void Action()
    {
        flag[part] = id;
        Messenger.Broadcast(EventKey.PickFlagEvent);
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        for (EGuildEditFlag each = 0; each <= EGuildEditFlag.Color; each++)
            sample[each] = each == part ? id : flag[each];
    }

    protected override void Draw(Batch batch) => batch.NineSlice(Sprites.Get(flag[part] == id ? Kit.RowOn : Kit.Well), Matrix3x2.Identity, DrawnArea, Color.White);
}
