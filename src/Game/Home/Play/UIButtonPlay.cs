using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Home;

/// <summary>Starts a run in the selected world. The energy is paid together with its start, and refunded if the battle cannot be built.</summary>
public sealed class UIButtonPlay : UIBaseButton
{
    /// <summary>Presses within this time after the first are ignored.</summary>
    private const double SecondsBetweenPlays = 1;

    private readonly DungeonMapMenu dataLive;
    private readonly DatasaveManager saves;
    private readonly LevelStarter levels;
    private readonly ResourceData cost = new(EResource.Energy, 5);
    private double triggerTime = double.NegativeInfinity;

    public UIButtonPlay(Host host, DataliveManager live, DatasaveManager saves, LevelStarter levels)
    {
        (dataLive, this.saves, this.levels) = (live.DungeonLive, saves, levels);
        Look = ButtonLook.Primary;
        Size = new Vector2(460, 150);
        Key = "Common/Play";
        Sound = AddressableName.SFX_Button_Play;
        Face.Spacing = 30;
        Face.Add(new Plate("ui-kit-4/play.energy")
        {
            Size = new Vector2(118, 62),
            Children =
            [
                new Image("icons/energy") { Size = new Vector2(58), Anchor = Anchor.Left, At = new Vector2(2, 0) },
                new Label { Text = () => $"{cost.Value}", Style = TextStyle.Title with { Size = 40 }, Anchor = Anchor.Right, Margin = new Edges(0, 0, 24, 0) },
            ],
        });
        Add(Trial(Add(host.Create<ButtonPlayNotifyNewTrial>())));
    }

    protected override void Action()
    {
        if (RealTime.Now - triggerTime < SecondsBetweenPlays || levels.IsBusy)
            return;

        triggerTime = RealTime.Now;
        int dungeon = dataLive.CurrentDungeon;
        if (!saves.Dungeon.CanPlayDungeon(dungeon))
            PanelManager.ShowNotice(LocalizeKey.NoticeKey._Notice_DungeonLocked, translate: true, ENotice.OnlyYes);
        else if (!saves.Resources.HasResource(cost))
            PanelManager.Open<UIShopResourcePanel>(static panel => panel.Show(EResource.Energy));
        else if (!levels.CanStart(GameMode.Normal))
            PanelManager.ShowNotice(LocalizeKey.NoticeKey._LevelFailed, translate: true, ENotice.OnlyYes);
        else
            levels.Run(PlayAction(dungeon));
    }

    private static Widget Trial(ButtonPlayNotifyNewTrial trial) => new()
    {
        // Above the right corner. Its left edge stays beside the player's best, however long the text is.
        Anchor = Anchor.TopRight.By(0, -0.08f),
        At = new Vector2(-46, 0),
        Components = [new NotifiableMono()],
        Children =
        [
            new Plate(Kit.Tooltip)
            {
                Name = "Content",
                Height = 84,
                Components = [new ButtonPart()],
                Children =
                [
                    new Row
                    {
                        Spacing = 10,
                        Margin = new Edges(16, 4, 22, 8),
                        Children = [new Image { Size = new Vector2(64), Sprite = () => trial.AvatarImg?.Name }, new Label { Text = () => trial.TryNewTxt, Style = TextStyle.Label }],
                    },
                ],
            },
        ],
    };

    private async Task PlayAction(int dungeon)
    {
        saves.User.PlaySession();
        Messenger.Broadcast(EventKey.Action_PlayDungeon);
        if (FindAbove<Panel>() is { } home)
        {
            home.TouchMode = TouchMode.Blocked;
            await home.HideByTransitions();
        }

        // Nothing else takes energy while the home screen is blocked, so the check of the click still holds.
        if (!saves.Resources.TryPay(cost))
            throw new InvalidOperationException("The energy for the run is gone.");

        saves.ClearSession();
        await levels.StartLevel(GameMode.Normal, dungeon, failed: () => Rewards.Refund(cost));
    }
}
