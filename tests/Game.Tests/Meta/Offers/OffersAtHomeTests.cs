/*
 * Plays two visits to the home screen with the whole game running: the first offers no starter
 * pack, the second presents it, and buying it opens the limited bundles.
 */
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Tests.Home;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class OffersAtHomeTests
{
    [Fact]
    public void The_second_visit_presents_the_starter_pack_and_buying_it_unlocks_the_limited_bundles()
    {
        using GameDriver game = new();
        DataManager.Save.Tutorial.CompleteTutorial();
        DataManager.Features.OpenBoxes = null;
        game.BeginAnew();
        Assert.Null(GameDriver.Find("ButtonStarterPack"));

        _ = LevelStarter.Instance.LoadMenuScene();
        // The order matters, since each button belongs to the screen that the previous press
        // brings up.
        foreach (string button in (string[])["ButtonBuy", "ButtonStoreGet", "ButtonContinue", "ButtonUnlock"])
            game.Press(button);
        game.Host.Run(2);
        game.Press("ButtonLimitedOffer");

        Assert.IsType<UIBundleLimitedOfferPanel>(PanelManager.Instance!.Top);
        Assert.NotNull(IHomeScreen.Current!.FindFSButton(EFlashSale.StarterPack));
    }
}
