/*
 * Draws one search result as a button and opens the guild's information panel when pressed. The
 * labels read currentGuild and power through delegates, so replacing those fields updates the row
 * without rebuilding it. The power is not taken from the guild record: it is read separately when
 * the item is enabled, or taken over from the information panel's roster on closing.
 */
using System.Numerics;
using Game.Core;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>One guild in the search results. When its information panel closes, the item takes over the newer record.</summary>
public sealed class UIGuildSearchItem : UIBaseButton
{
    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private Guild currentGuild;
    /// <summary>
    /// Null means not known yet, which the row shows as three dots.
    /// </summary>
    private double? power;

    public UIGuildSearchItem(Guild listed)
    {
        GuildActivityCrateTable crates = Host.Current.Get<GuildActivityCrateTable>();
        GuildRegionTable regions = Host.Current.Get<GuildRegionTable>();
        currentGuild = listed;
        Name = "SlipGuild";
        Look = ButtonLook.None;
        Height = 196;
        IsDefault = true;
        Padding = new Edges(52, 20, 36, 22);
        Face.Spacing = 30;
        Face.Add(new UIGuildFlagPreview { Flag = () => currentGuild.GuildFlag, Height = 148 });
        Face.Add(new Column
        {
            Grow = 1,
            Spacing = 4,
            Align = Align.Start,
            Children =
            [
                new Label { Text = () => currentGuild.GuildName, IsPlain = true, Style = UIGuildKit.Ink with { Size = 42 } },
                new Label
                {
                    Text = () => $"{Joining} - {regions.TitleOf(currentGuild.GuildRegion)}",
                    Style = UIGuildKit.InkBody,
                },
                new Row
                {
                    Spacing = 40,
                    Margin = new Edges(0, 6, 0, 0),
                    Children =
                    [
                        UIGuildKit.Fact("guild-icons/members", () => UIGuildKit.Seats(currentGuild), UIGuildKit.Ink),
                        UIGuildKit.Fact("guild-icons/power", () => power is { } sum ? (Phrase)$"{sum:0}" : "...", UIGuildKit.Ink),
                        UIGuildKit.Fact("guild-icons/cup", () => $"{crates.CountUnlocked(currentGuild)}", UIGuildKit.Ink),
                    ],
                },
            ],
        });
    }

    /// <summary>
    /// A request already sent takes precedence over the guild's join type. Draw asks the same
    /// question for the background, so text and picture agree.
    /// </summary>
    private string Joining => guilds.IsSentRequest(currentGuild) ? LocalizeText.GetLocalize("Guild/Title_Requested") : currentGuild.GuildJoinType.GetGuildJoinLocalize();

    protected override void OnEnabled() => Run(ReadPower());

    protected override void Action()
    {
        UIGuildInformationPanel information = PanelManager.Open<UIGuildInformationPanel>(panel => panel.Show(currentGuild));
        // Both fields are set together from the closed panel. If its roster never became known,
        // the power read earlier is kept rather than lost.
        information.OnClosed += () => (currentGuild, power) = (information.Guild, information.Roster.IsKnown ? information.Roster.Power : power);
    }

    protected override void Draw(Batch batch) =>
        batch.NineSlice(Sprites.Get(guilds.IsSentRequest(currentGuild) ? "quests/slip.ready" : "quests/slip"), Matrix3x2.Identity, DrawnArea, Color.White);

    /// <summary>
    /// A known power is not read again when the item is enabled once more. If the read fails, power
    /// stays null and the next enabling tries again.
    /// </summary>
    private Task ReadPower() => power != null ? Task.CompletedTask : GuildCalls.Quietly(async () => power = await currentGuild.GetPower());
}
