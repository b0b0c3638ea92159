using Game.Data;
using Game.UI;

namespace Game.Tests.UI;

public sealed class CheatRewardTests
{
    [Theory]
    [InlineData("Resource;Gem;50|Resource;Gold;100", 50, 100)]
    [InlineData("Resource;Gem;many", 0, 0)]
    [InlineData("Nonsense|Resource;Gold;7", 0, 7)]
    public void Cheat_panel_grants_the_entered_rewards(string text, double gems, double gold)
    {
        using Host host = App.Startup.Start();
        Scenes.Current.Add(PanelManager.CreateCanvas());
        UICheatRewardDev panel = PanelManager.Open<UICheatRewardDev>();

        panel.Text = text;
        panel.ClaimOnClicked();
        host.Run(1);

        Assert.Equal(gems, DataManager.Save.Resources.GetResource(EResource.Gem));
        Assert.Equal(gold, DataManager.Save.Resources.GetResource(EResource.Gold));
    }
}
