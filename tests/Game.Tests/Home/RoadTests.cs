using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;

namespace Game.Tests.Home;

public sealed class RoadTests
{
    [Fact]
    public void A_new_player_comes_home_plays_and_returns()
    {
        using Road road = new();
        road.GoHome();

        road.Press("ButtonPlay");
        road.Arrive(SceneKey.GAME);

        Assert.NotNull(LevelStarter.Instance.GameController?.GetMainActor());
        Assert.True(DataManager.Save.DungeonSession.IsPlaying);
        Assert.Equal(15, DataManager.Save.Resources.GetResource(EResource.Energy));

        road.Press("PauseButton");
        road.Press("ButtonHome");
        road.Press("ButtonConfirm");
        road.Arrive(SceneKey.MENU);

        Assert.False(DataManager.Save.DungeonSession.IsPlaying);
        Assert.NotNull(Scenes.Find<UIMainMenuPanel>());
    }
}
