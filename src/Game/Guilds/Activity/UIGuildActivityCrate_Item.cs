/*
 * Draws one guild crate hanging from its piece of the progress rope, with its target, its reward
 * and a mark for its state. The constructor builds the widgets once, and their callbacks read
 * State again whenever they are asked, so nothing has to be rebuilt after a claim. State comes
 * from GuildRewards, which also handles clicks on the crate and on the open button. OnRefresh adds
 * the swing and the sound of opening.
 */
using System.Numerics;
using Game.Core;
using Game.Meta;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>One crate with its section of the progress bar, its target and its reward.</summary>
public sealed class UIGuildActivityCrate_Item : Widget
{
    /// <summary>
    /// Width of one crate and of its rope section. The rope picture is 112 shorter, 158, and is
    /// centred half a pitch to the left, between this crate and the previous one.
    /// </summary>
    private const float Pitch = 270;
    private const float RopeLine = 262;
    private const float RopeLength = 56;

    private readonly GuildRewards rewards = Host.Current.Get<GuildRewards>();
    private readonly GuildActivityCrateEntity entity;
    private readonly Widget hanging;
    /// <summary>
    /// The state at the last refresh, null before the first one.
    /// </summary>
    private EGoalState? shownState;

    /// <summary>
    /// Takes the previous crate's target as the start of the section. The guild is passed as a
    /// function so that the golden rope follows its current points. With previous 100 and a target
    /// of 200, 50 points fill nothing, 150 fill 0.75 and 200 fill it all.
    /// </summary>
    public UIGuildActivityCrate_Item(GuildActivityCrateEntity crate, int previous, Func<Guild> guild)
    {
        // Must be set before the children are built, since StateMarks reads the crate's id for a
        // button name.
        entity = crate;
        Size = new Vector2(Pitch, 660);
        hanging = new Widget
        {
            Anchor = Anchor.Center.By(0.5f, 1),
            At = new Vector2(0, RopeLine),
            Size = new Vector2(220, 330),
            Children =
            [
                new Image(Kit.Rays) { Size = new Vector2(330), At = new Vector2(0, -66), IsShown = () => State == EGoalState.Claimable, Components = [new Spinner { DegreesPerSecond = 24 }] },
                new UIBaseButton
                {
                    Name = $"Crate{crate.Id}",
                    Look = ButtonLook.None,
                    Anchor = Anchor.Bottom,
                    // Without its rope, so that nothing hides the focus frame.
                    Size = new Vector2(220, 330 - RopeLength),
                    Padding = 0,
                    Clicked = () => rewards.Claim(crate),
                    Children =
                    [
                        new Image
                        {
                            // The button is 56 shorter than its holder and sits at the bottom, so
                            // its centre is 28 off the holder's. Half the rope length moves the
                            // picture back by that amount.
                            At = new Vector2(0, RopeLength / 2),
                            Sprite = () => State == EGoalState.Done ? "guild-hall/crate.open" : "guild-hall/crate",
                            TintOf = () => State == EGoalState.InProgress ? Color.Hex("A89CC8") : Color.White,
                        },
                    ],
                },
            ],
        };
        Widget reward = UILootSlot.Create(crate.Reward.Data!, 132, hasTooltip: false);
        reward.At = new Vector2(0, -150);
        Children =
        [
            hanging,
            Rope("guild-hall/rope", null),
            Rope("guild-hall/rope.gold", () => FillOf(guild().GuildPoint, previous, crate.GuildPointRequire)),
            new Plate(Kit.Pill)
            {
                Size = new Vector2(120, 56),
                At = new Vector2(0, RopeLine),
                Children =
                [
                    new Label
                    {
                        Text = () => $"{((double)crate.GuildPointRequire).AsScore()}",
                        Style = TextStyle.Button,
                        TintOf = () => State == EGoalState.InProgress ? Color.White : Color.Hex("FFD23E"),
                    },
                ],
            },
            reward,
            new Widget { Anchor = Anchor.Bottom, Size = new Vector2(220, 92), Children = StateMarks() },
        ];
        // The crate with id 0 also carries the guild point icon, at the left end of its rope
        // section.
        if (crate.Id == 0)
            Add(new Image("resources/GuildPoint") { Size = new Vector2(110), At = new Vector2(-Pitch + 12, RopeLine) });
    }

    private EGoalState State => rewards.StateOf(entity);

    /// <summary>The filled share of the section: 0 until the previous crate is reached, then the guild's points divided by this crate's target.</summary>
    public static float FillOf(int points, int previous, int target) => points >= target ? 1 : points < previous ? 0 : (float)points / target;

    /// <summary>
    /// The sound plays only on the change from Claimable to Done. A crate that was already done
    /// when the screen opened stays silent, because shownState is still null then.
    /// </summary>
    protected override void OnRefresh()
    {
        if (shownState == EGoalState.Claimable && State == EGoalState.Done)
            Sounds.Play("Guild/Crate");

        // Has to follow the comparison above, which needs the state of the previous refresh.
        shownState = State;
        // A claimable crate swings up to 4 either way and faster, others only up to 1. Adding the
        // id shifts each crate's phase, so that neighbours do not swing in step.
        hanging.LocalRotation = (State == EGoalState.Claimable ? 4 : 1) * (float)Math.Sin(RealTime.Now * (State == EGoalState.Claimable ? 4 : 1.3) + entity.Id);
    }

    /// <summary>The section reaches from the previous crate's target to this one's.</summary>
    private static Image Rope(string picture, Func<float>? amount) => new(picture) { Size = new Vector2(Pitch - 112, 32), At = new Vector2(-Pitch / 2, RopeLine), IsStretched = true, Amount = amount };

    /// <summary>
    /// The three marks share one place. StateOf returns exactly one of the three states, so one
    /// mark is visible at a time.
    /// </summary>
    private Widget[] StateMarks() =>
    [
        new Image("features-2/lock") { Size = new Vector2(64), IsShown = () => State == EGoalState.InProgress },
        new Image("ui-kit-4/check") { Size = new Vector2(64), IsShown = () => State == EGoalState.Done },
        new UIBaseButton
        {
            Name = $"ButtonClaimCrate{entity.Id}",
            Key = "Guild/Title_Open",
            Look = ButtonLook.Primary,
            Size = new Vector2(210, 84),
            IsDefault = true,
            IsFocusable = false,
            IsShown = () => State == EGoalState.Claimable,
            Clicked = () => rewards.Claim(entity),
        },
    ];
}
