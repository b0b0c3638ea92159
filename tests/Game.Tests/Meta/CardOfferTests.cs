/*
 * Plays a stage up to the point where the player has the controls, triggers the pedlar's offer and
 * checks which cards the run gains for each answer.
 */
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Tests.Flow;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class CardOfferTests
{
    [Theory]
    [InlineData("ButtonAd", 3)]
    [InlineData("ButtonClose", 0)]
    public void The_pedlar_gives_all_cards_for_an_ad_and_returns_the_controls(string answer, int cards)
    {
        using Campaign campaign = new();
        campaign.AnswerUntil(campaign.HasControls, "The start of the stage");
        DataManager.Features.IsFreeRewardAd = static () => true;
        EBuff[] before = [.. RunCards.Record!.BuffEquipped.Keys];

        new AdOfferObj().Trigger();
        UIAdOfferPanel offer = Campaign.Panel<UIAdOfferPanel>()!;
        // A call of Close before an answer must neither return the controls nor take the offer's
        // buttons away.
        offer.Close();
        Assert.False(campaign.HasControls());
        campaign.Await(() => campaign.Game.Hands.Tap(answer), "The end of the cards' entrance");
        campaign.Await(() => offer.IsGone, "The end of the offer");

        // Take(0) expects no new card when the offer is declined. Both sides are sorted, so the
        // order of the gains does not matter.
        Assert.Equal(offer.Cards.Take(cards).Select(static card => card.Entity.Type).Order(), RunCards.Record.BuffEquipped.Keys.Except(before).Order());
        Assert.True(campaign.HasControls());
    }
}
