using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A row of cards of all heroes that can be lent. Picking one closes the panel.</summary>
public sealed class UITryHeroCollectionsPanel : Panel
{
    private const float CardGap = 24;
    private const float MostCardsInSight = 4.3f;

    private readonly TrialService trials;

    public UITryHeroCollectionsPanel(TrialService trials)
    {
        this.trials = trials;
        // A hero that can be tried for free comes first.
        Widget[] cards = [.. trials.LendableHeroes.OrderBy(record => trials.IsAdRequired(record.Hero)).Select(Card)];
        Content = new UIWindow
        {
            Title = "Common/TryNewHero",
            HasClose = true,
            Body = new Column
            {
                Spacing = 12,
                Children =
                [
                    new Label { Text = () => LocalizeText.GetLocalize(OnPickHero == null ? "Trial/HintNextRun" : "Trial/Hint"), Style = TextStyle.Body },
                    new ScrollView
                    {
                        Size = new Vector2(Math.Clamp(cards.Length, 2, MostCardsInSight) * (UITryHeroCollectionItem.CardWidth + CardGap) - CardGap, 724),
                        IsHorizontal = true,
                        IsVertical = false,
                        Content = new Row { Spacing = CardGap, Align = Align.Start, Children = cards },
                    },
                ],
            },
        };
    }

    /// <summary>Set by a trial point, which records the trial itself. Without it, the picked hero is lent for the next run.</summary>
    public Action<EHero>? OnPickHero { get; set; }

    private UITryHeroCollectionItem Card(TryHeroSave record) => new(trials, record) { Chosen = () => OnTryHeroSelect(record.Hero) };

    private void OnTryHeroSelect(EHero hero)
    {
        if (!IsOpen)
            return;

        (OnPickHero ?? trials.TakeHero)(hero);
        Close();
    }
}
