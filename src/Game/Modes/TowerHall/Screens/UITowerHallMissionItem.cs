/*
 * Shows a mission's text, progress and reward, and lets the player claim it. The labels and signs
 * poll the save and the service, so a claim shows without rebuilding the item. A click runs
 * Action, which may ask for confirmation before Claim has the service credit the reward.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>One mission. It can be clicked once its target is reached.</summary>
public sealed class UITowerHallMissionItem : UIBaseButton
{
    private static readonly TextStyle Ink = TextStyle.Body with { Size = 24, Color = TextStyle.Ink, LineHeight = 1.05f };

    private readonly TowerHallModeService service = Host.Current.Get<TowerHallModeService>();
    private readonly TowerHallMissionEntity row;

    public UITowerHallMissionItem(TowerHallMissionEntity row)
    {
        this.row = row;
        TowerHallMissionSaves save = DataManager.Save.Get<TowerHallMissionSaves>();
        // The reward and the progress are hidden once the mission is claimed, and the check mark
        // appears instead.
        UIIconText reward = new() { IsShown = () => !save.IsClaimed(row.Mission) };
        reward.Set(row.Rewards.Data);

        (Name, Look, Size, Padding) = ($"Mission{row.Mission}", ButtonLook.None, new Vector2(428, 76), new Edges(46, 4, 26, 8));
        Face.Add(new Label { Key = $"TowerHall/Title_Mission_{row.Mission}", Style = Ink, Wraps = true, Width = 190, Grow = 1, TextAlign = new Vector2(0, 0.5f) });
        Face.Add(new Label
        {
            Text = () => $"{((double)save.GetProgress(row.Mission)).AsScore()}/{((double)row.Target).AsScore()}",
            Style = Ink,
            IsShown = () => !save.IsClaimed(row.Mission),
        });
        Face.Add(reward);
        Face.Add(new Image("ui-kit-4/check") { Name = "Claimed", Size = new Vector2(46), IsShown = () => save.IsClaimed(row.Mission) });
        Add(new Image(Kit.Badge) { Name = "Claimable", Size = new Vector2(34), Anchor = Anchor.TopRight.By(0, 0.6f), IsShown = () => CanClaim, Components = [new UIHover { Distance = 3 }] });
    }

    private bool CanClaim => service.CanClaimMission(row);

    /// <summary>Asks first if the store cannot take all of the steel.</summary>
    protected override void Action()
    {
        // The question appears only if the mission can be claimed and more than zero steel would
        // be lost; lost then holds that amount for the text. Other clicks go straight to Claim,
        // even those on an unfinished mission.
        if (CanClaim && service.SteelOverflow(row) is > 0 and var lost)
            PanelManager.ShowNotice(LocalizeText.GetLocalize("TowerHall/Question_SteelOverflow", lost.TruncateValue())).SetConfirmCallback(Claim);
        else
            Claim();
    }

    private void Claim()
    {
        // A null result means that nothing was credited, and no rewards are shown.
        if (service.ClaimMission(row.Mission) is { } credited)
            PanelManager.ShowRewards(credited, isLoot: false);
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        // Moving the focus by keys skips missions that cannot be claimed at the moment.
        IsDefault = IsFocusable = CanClaim;
    }

    /// <summary>
    /// The item draws its own paper, as its look is None, and the picture changes as soon as the
    /// mission can be claimed.
    /// </summary>
    protected override void Draw(Batch batch) =>
        batch.NineSlice(Sprites.Get(CanClaim ? "hall-parts/slip.on" : "hall-parts/slip"), Matrix3x2.Identity, DrawnArea, Color.White);
}
