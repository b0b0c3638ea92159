using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>Lets the player choose between the picked hero and a lent one. The trial point acts on the choice and closes the panel.</summary>
public sealed class UITryHeroPanel : UITrialPanel
{
    private const float ExtraHeight = 80;
    private const float SecondsBetweenRerolls = 0.5f;

    private readonly TrialService trials;
    private readonly TryHeroSaves dataSave;
    private readonly UITryHeroElement currentHeroUser;
    private readonly UITryHeroElement tryHeroRecommend;
    private bool canReroll;
    private double nextRerollAt;

    public UITryHeroPanel(TrialService trials, TryHeroSaves tries, UserSave user)
    {
        (this.trials, this.dataSave) = (trials, tries);
        currentHeroUser = new UITryHeroElement(trials, isOwner: true) { Chosen = () => PickHeroPlay(user.Hero, CardDelay) };
        tryHeroRecommend = new UITryHeroElement(trials, isOwner: false) { LooksLeft = true, Chosen = () => PickHeroPlay(RecommendedHero, CardDelay) };
        currentHeroUser.Init(user.Hero);
        Content = Build(
            "Common/TryNewHero",
            currentHeroUser,
            tryHeroRecommend,
            new UIBaseButton { Name = "ButtonHeroList", Look = ButtonLook.Violet, Key = "Trial/AllHeroes", Height = ExtraHeight, Clicked = ListHeroOnClick },
            new Label { Key = "Trial/Reroll", Style = TextStyle.Label, Margin = new Edges(50, 0, 0, 0), IsShown = () => canReroll },
            new UIPriceButton { Name = "ButtonRerollGold", Price = () => trials.RerollCost, Height = ExtraHeight, Clicked = RerollForGold, IsShown = () => canReroll },
            new UIAdButton
            {
                Name = "ButtonRerollAd",
                Key = "Common/Free",
                Place = TrialService.HeroAdPlace,
                Height = ExtraHeight,
                Rewarded = () => Reroll(trials.Reroll()),
                IsShown = () => canReroll,
            });
    }

    public Action<EHero>? OnPickHero { get; set; }

    public EHero RecommendedHero => tryHeroRecommend.HeroType;

    public void SetUp(EHero recommendedHero)
    {
        Recommend(recommendedHero);
        Show();
    }

    /// <summary>Acts as a click on the lent hero's card, ad included.</summary>
    public void SelectRecommended() => tryHeroRecommend.Click();

    public override void NoThanksOnClicked() => PickHeroPlay(currentHeroUser.HeroType, ButtonDelay);

    private void Recommend(EHero hero)
    {
        tryHeroRecommend.Init(hero);
        canReroll = trials.CanReroll();
    }

    private void PickHeroPlay(EHero hero, float delay) => Choose(delay, () => OnPickHero?.Invoke(hero));

    /// <summary>A double click pays once.</summary>
    private void RerollForGold()
    {
        if (RealTime.Now < nextRerollAt)
            return;

        nextRerollAt = RealTime.Now + SecondsBetweenRerolls;
        Reroll(trials.RerollForGold());
    }

    private void Reroll(bool hasRerolled)
    {
        if (!hasRerolled || !IsOpen)
            return;

        Recommend(dataSave.HeroRecommend);
        currentHeroUser.DOAnimation(on: true);
        tryHeroRecommend.DOAnimation(on: true);
    }

    private void ListHeroOnClick() => PanelManager.Open<UITryHeroCollectionsPanel>().OnPickHero = hero => PickHeroPlay(hero, CardDelay);
}
