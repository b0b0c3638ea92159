using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Modes;
using Game.Online;
using Game.UI;

namespace Play;

/// <summary>
/// Plays the current host's battle with keys and taps: rooms, cards, pop-ups and the revive. It leaves the result panel
/// open. Its own random numbers never touch the game's dice.
/// </summary>
public sealed class Bot(BotProfile profile, ulong seed)
{
    /// <summary>With less than this share of its health, every bot takes a card that heals.</summary>
    private const float HurtBelow = 0.6f;

    /// <summary>A fight that goes on for longer behind a panel is a mistake of the game.</summary>
    private const double SecondsToPause = 0.1;

    private readonly RandomSource dice = new(seed);
    private Fighter? fighter;
    private Panel? reading;
    private double answerAt;
    private double coveredAt;
    private int attempts;

    public BotProfile Profile => profile;

    /// <summary>Call once before each frame.</summary>
    public void Act(Hands hands)
    {
        if (PanelManager.Instance?.Top is { } top and not GameUIPanel)
            Answer(top, hands);
        else if (LevelStarter.Instance is { IsBusy: false, GameController: { } battle })
            Fight(battle, hands);
    }

    /// <summary>Tells the bot that the enemies were given back so much health.</summary>
    public void NoteHealing(float health) => fighter?.NoteHealing(health);

    /// <summary>Answers a panel after reading it. A panel that the bot does not know gets Enter, a tap beside it and Esc in turn.</summary>
    public void Answer(Panel panel, Hands hands)
    {
        hands.LetGo();
        if (panel != reading)
            (reading, coveredAt, answerAt, attempts) = (panel, GameTime.Now, RealTime.Now + profile.ReadingSeconds, 0);
        ExpectPause(panel);
        if (RealTime.Now < answerAt || !panel.IsOpen)
            return;

        answerAt = RealTime.Now + profile.ReadingSeconds;
        switch (panel)
        {
            case UIBaseEndGamePanel or UITowerHallEndGamePanel:
                break;
            case UIRevivePanel:
                AnswerRevive(hands);
                break;
            case UIBuffChoicePanel choice:
                hands.Tap(Key.Digit1 + ChooseCard([.. choice.Cards.Select(static card => card.Entity)]));
                break;
            case UITowerPanel:
                // Enter would open the next floor.
                hands.Tap(Key.Escape);
                break;
            case UIRewardEquipmentBoxPanel box:
                if (BoxChoice.In(box) is { } piece)
                    hands.Tap(piece);
                break;
            case UIDemoAdPanel:
                // Any key would close the ad before it pays.
                break;
            default:
                Dismiss(hands);
                break;
        }
    }

    /// <summary>While a panel takes the controls, nobody may attack the hero.</summary>
    private void ExpectPause(Panel panel)
    {
        if (GameTime.Now > coveredAt + SecondsToPause && GameController.Instance is { IsFinished: false } battle
            && battle.GetEnemySpawnHandler()?.Enemies.Any(static enemy => enemy is { IsActivated: true, IsDead: false }) == true)
            throw new InvalidOperationException($"The fight goes on behind {panel.Name}: {HeadlessGame.Describe()}");
    }

    private void Fight(GameController battle, Hands hands)
    {
        coveredAt = GameTime.Now;
        if (battle is { IsFinished: true } or BaseGameplayController { IsDonePrepareLevel: false } || battle.GetMainActor() is not { IsEnabled: true, IsDead: false } hero)
        {
            hands.LetGo();
            return;
        }

        Map map = battle.GetLevelBuilder()!.CurrentMap!;
        if (fighter?.Map != map)
            fighter = new Fighter(battle, map, profile, dice);

        Steering steering = fighter.Steer(hero);
        hands.Run(steering.Direction);
        hands.Hold(Key.W, steering.Jump);
        hands.Hold(Key.S, steering.Drop);
    }

    private int ChooseCard(List<BuffEntity> cards)
    {
        bool isHurt = HeadlessGame.Battle?.GetMainActor()?.HealPercent < HurtBelow;
        if (isHurt && cards.FindIndex(static card => card.Type is EBuff.Heal or EBuff.GunHeal) is >= 0 and int healing)
            return healing;

        return profile.PicksRareCards && cards.Count > 0 ? cards.Index().MaxBy(static card => card.Item.Point).Index : dice.Range(0, 3);
    }

    /// <summary>A revive that cannot be paid opens a notice; the second answer is then to give up.</summary>
    private void AnswerRevive(Hands hands)
    {
        bool canPay = new LootParams(new ValueConfigSearch("[Revive]GemCost").StringValue).Data is ResourceData gems && DataManager.Save.Resources.HasResource(gems);
        if (!(((profile.UsesReviveCards || profile.BuysRevive) && hands.Tap("ButtonCardRevive")) || (profile.BuysRevive && canPay && hands.Tap("ButtonGemRevive"))))
            hands.Tap("ButtonGiveUp");
    }

    private void Dismiss(Hands hands)
    {
        switch (attempts++ % 3)
        {
            case 0:
                hands.Tap(Key.Enter);
                break;
            case 1:
                hands.TapBeside();
                break;
            default:
                hands.Tap(Key.Escape);
                break;
        }
    }
}
