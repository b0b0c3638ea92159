/*
 * Opens on the member record the caller already has and completes it with two independent reads,
 * one for the guild and one for the loadout. The left card reads the member and guild fields
 * through delegates, so assigning a field is enough to change what it shows. The right side has a
 * spinner until the loadout arrives; without a loadout the panel closes itself.
 */
using System.Numerics;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Another player's hero and equipment, with the player's name, level and guild flag.</summary>
public sealed class UIGuildMemberProfilePanel : BaseGuildDialog
{
    private readonly UIGuildMemberMainProfile mainMemberProfile = new() { IsVisible = false };
    private readonly GuildCalls calls;
    private Member member = new();
    private Guild? guild;

    public UIGuildMemberProfilePanel(GuildCalls calls)
    {
        this.calls = calls;
        Column card = new()
        {
            Margin = new Edges(44, 0),
            Spacing = 18,
            Children =
            [
                new Label { Text = () => member.Name, IsPlain = true, Style = UIGuildKit.Ink with { Size = 52 }, MaxWidth = 350 },
                UIGuildKit.Fact("guild-icons/level", () => $"{member.Level}", UIGuildKit.Ink with { Size = 40 }, 60),
                new UIGuildFlagPreview { Flag = () => guild?.GuildFlag, Height = 360, IsWaving = true, IsShown = () => guild != null },
                new Label { Text = () => guild?.GuildName, IsPlain = true, Style = UIGuildKit.Ink, MaxWidth = 350 },
            ],
        };
        Content = new UIWindow
        {
            Title = "Guild/Title_Profile",
            HasClose = true,
            Body = new Row
            {
                Spacing = 24,
                Align = Align.Stretch,
                Children =
                [
                    new Plate(UIGuildKit.Parchment) { Width = 460, Children = [card] },
                    new Plate(Kit.Well) { Size = new Vector2(900, 800), IsClipping = true, Children = [mainMemberProfile, UIGuildKit.Spinner(() => !mainMemberProfile.IsVisible)] },
                ],
            },
        };
    }

    public void Show(Member member)
    {
        this.member = member;
        // A cached guild can be shown at once. If there is none, guild is null and the flag stays
        // hidden until the read below brings one.
        guild = GameGuildService.Cache.GuildCache.GetValueOrDefault(member.GuildId);
        Show();
        // The fresh record replaces the cached one, even when the answer holds no data; the flag
        // is then hidden.
        Run(GuildCalls.Quietly(async () => guild = (await GameGuildService.GuildService.GetGuild(member.GuildId)).Data));
        Run(ReadLoadout());
    }

    private async Task ReadLoadout()
    {
        const string failure = "Guild/Faild to load profile";
        ResponseData<LoadoutModel>? answer = await Await(calls.Try(() => GameGuildService.LoadoutService.GetLoadout(member.PlayerId), failure, () => IsOpen), float.PositiveInfinity);
        if (answer?.Data is { } loadout)
        {
            // Being visible also ends the spinner, whose condition is the opposite of this flag.
            mainMemberProfile.IsVisible = true;
            mainMemberProfile.Show(loadout);
            return;
        }

        // An answer without a loadout is reported here, while a null answer gets no notice at this
        // point. Both close the panel, as there is no profile to show.
        if (answer != null)
            GuildCalls.ShowNotice(failure);
        Close();
    }
}
