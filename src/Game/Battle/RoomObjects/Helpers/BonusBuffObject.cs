using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The angel at her shrine. When the hero reaches her, the controls are blocked and a card choice opens.</summary>
public sealed class BonusBuffObject(SceneObject chest) : Component
{
    private const float EntranceDelay = 0.5f;
    private const float ChoiceDelay = 1;
    private const float HoverHeight = 1.9f;
    private const float FlightSeconds = 1.2f;

    /// <summary>Higher than any jump, so that the hero cannot miss the angel.</summary>
    private const float ZoneHeight = 20;

    private static readonly Vector2 ChestPosition = new(0, 4);

    public Feedback? StartFb { get; set; }

    public Feedback? TriggerFb { get; init; }

    public Feedback? EndFb { get; init; }

    public static SceneObject Create()
    {
        Figure figure = Figures.Create("Angel");
        figure.DrawLayer = DrawLayers.Enemies;
        SceneObject angel = new("Angel") { IsActive = false, Components = [figure] };
        SpriteGraphic shrine = RoomObject.Picture("room-objects/angel.shrine");
        Vector2 size = new(1.35f);

        Feedback greet = new()
        {
            Steps = [new FxPlayAnimation(figure, "attack/combo_1"), new RestStep(0.5f), RoomObject.Show("VFX_Angel_Blessing", shrine)],
        };
        Feedback leave = new()
        {
            Steps =
            [
                new FxPlayAnimation(figure, "idle", loop: true),
                new RestStep(0.5f),
                new TweenStep(() => angel.MoveTo(ChestPosition * 3, FlightSeconds).With(Ease.InQuad)),
                new RestStep(FlightSeconds),
                new ActivateStep(angel, isActive: false),
            ],
        };
        BonusBuffObject point = new(angel) { TriggerFb = greet, EndFb = leave };
        point.StartFb = new Feedback
        {
            Steps =
            [
                new CallStep(() => angel.LocalScale = Vector2.Zero),
                new CallStep(point.SpawnChest),
                new FxAudioPlayer("Room/Angel"),
                new FxPlayAnimation(figure, "idle", loop: true),
                new TweenStep(() => angel.ScaleTo(size, FlightSeconds / 2).With(Ease.OutBack)),
                new TweenStep(() => angel.MoveTo(new Vector2(0, HoverHeight), FlightSeconds)),
            ],
        };

        return new SceneObject
        {
            Layer = LayerId.Zone,
            Components = [point, point.StartFb, greet, leave, RoomObject.Zone(3, ZoneHeight), RoomObject.OnTouch(point.Trigger)],
            Children = [new SceneObject("Shrine") { LocalScale = size, Components = [shrine] }, angel],
        };
    }

    public void Trigger() => Run(ShowBuff());

    /// <summary>Shows the figure above the point.</summary>
    public void SpawnChest()
    {
        chest.LocalPosition = ChestPosition;
        chest.SetActive(true);
    }

    protected override void OnEnabled() => Delay(EntranceDelay, () => StartFb?.Play());

    protected override void OnDisabled() => chest.SetActive(false);

    /// <summary>The controls are returned even if the choice or its panel fails.</summary>
    private async Task ShowBuff()
    {
        using (GameController.Instance?.GetMainActor()?.Locks.Controls.Hold())
        {
            TriggerFb?.Play();
            await Wait(ChoiceDelay);
            await this.ChooseCard(EPickBuffType.Angel);
            await this.UntilCardsAreGone();
        }

        Messenger.Broadcast(EventKey.GameClear, false);
        EndFb?.Play();
    }
}
