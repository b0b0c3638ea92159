using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Game.UI;

namespace Viewer;

/// <summary>Gives the range's hero any card: each click adds a level, and one more after the last takes the card away.</summary>
internal sealed class UIRangeCardsPanel : Panel
{
    private readonly RangeController range;

    public UIRangeCardsPanel(GameController controller)
    {
        range = (RangeController)controller;
        Content = new UIWindow
        {
            Title = "Pause/Cards",
            HasClose = true,
            Body = new Column
            {
                Spacing = Kit.Gap,
                Children =
                [
                    new Grid { Columns = 11, Cell = new Vector2(104), Spacing = new Vector2(10), Children = [.. DataManager.Base.Buff.Rows.Where(IsBuilt).Select(Choice)] },
                    new UIBaseButton { Key = "SkillChoice/Title", Clicked = () => PanelManager.Open<UIBuffChoicePanel>() },
                ],
            },
        };
    }

    private static bool IsBuilt(BuffEntity card) => card.Type.IsCard && Host.Current.Templates.Has(card.Type.Address);

    private RangeChoice Choice(BuffEntity card)
    {
        RangeChoice choice = new(card.IconSprite) { Name = $"{card.Type}", IsChosen = () => RunCards.LevelOf(card.Type) > 0, Clicked = () => Cycle(card) };
        choice.Add(new Label { Text = () => $"{RunCards.LevelOf(card.Type):#}", Style = TextStyle.Label, Anchor = Anchor.BottomRight, Margin = 8 });
        return choice;
    }

    private void Cycle(BuffEntity card)
    {
        if (RunCards.Record?.IsMaxLevel(card) != true)
        {
            Messenger.Broadcast(EventKey.CastBuffToMainPlayer, card.Type);
            RangeController.AnnounceFight();
            return;
        }

        // Pattern cards leave their settings on the gun, so the hero gets a new one.
        range.GetMainActor()?.BuffHandler.Remove(card.Type);
        range.Dress();
    }
}
