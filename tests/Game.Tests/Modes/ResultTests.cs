using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;
using Play;

namespace Game.Tests.Modes;

public sealed class ResultTests
{
    [Theory]
    [InlineData(GameMode.Normal, "Home")]
    [InlineData(GameMode.DungeonEvent, "To the dungeons")]
    [InlineData(GameMode.GuildEvent, "To the guild")]
    [InlineData(GameMode.Tower, "To the tower")]
    public void The_button_below_a_result_says_where_it_leads(GameMode mode, string expected)
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        LevelStarter.Instance.StartLevel(mode, dungeonId: 0, EDungeonEvent.Gold);
        game.Await("the battle", static () => HeadlessGame.Battle != null);

        BaseGameplayController battle = HeadlessGame.Battle!;
        battle.Run(battle.Lose());
        game.Await("the result", static () => PanelManager.Instance!.Top is UIBaseEndGamePanel);

        Label text = PanelManager.Instance!.Top!.FindBelow<UIButtonConfirmEndGame>()!.FindBelow<Label>()!;
        bool leadsToHomeScreen = !game.Host.Get<ShortTermMemoryService>().HasMemory<MenuViewActionMemory>();
        Assert.Equal((expected, leadsToHomeScreen), (text.ShownText, expected == "Home"));
    }
}
