/*
 * Checks that the tutorial panel lets only the highlighted widget be tapped and then puts it back,
 * and that a toast lets touches through and goes away without a call to Close.
 */
using System.Numerics;
using Game.UI;

namespace Game.Tests.UI;

public sealed class TutorialPanelTests : IDisposable
{
    private readonly ScreenFixture screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Only_the_highlighted_widget_can_be_pressed_and_it_returns_to_its_place()
    {
        int pressed = 0;
        // The buttons add 1 and 100, so the sum tells which were pressed: 1 means only play, 101
        // means each once.
        UIBaseButton play = new() { Clicked = () => pressed++, Key = "Common/Play" };
        UIBaseButton shop = new() { Clicked = () => pressed += 100, Key = "Common/Back" };
        Row row = (Row)screen.Manager.Object.Add(new Row { Children = [play, shop] });
        screen.Host.Frame();
        Vector2 place = play.ToScreen(play.Area.Centre);

        UITutorialPanel panel = PanelManager.Open<UITutorialPanel>(panel => panel.Show(play, right: true));
        screen.Host.Run(0.5);
        screen.Tap(shop);
        screen.Tap(play);
        Assert.Equal(1, pressed);
        Assert.Equal(0, Vector2.Distance(place, play.ToScreen(play.Area.Centre)), 0.5f);

        panel.Close();
        screen.Host.Run(1);
        // The order counts too: play has to return to its place before shop, not to the end of the
        // row.
        Assert.Equal([play, shop], row.Children);
        screen.Tap(shop);
        Assert.Equal(101, pressed);
    }

    [Fact]
    public void Toast_closes_by_itself_and_blocks_no_touches()
    {
        int pressed = 0;
        UIBaseButton button = (UIBaseButton)screen.Manager.Object.Add(new UIBaseButton { Clicked = () => pressed++, Anchor = Anchor.Top, Margin = new Edges(0, 130, 0, 0) });
        UIToastPanel toast = PanelManager.Create<UIToastPanel>();
        toast.SetText("Saved");
        toast.Show();
        screen.Host.Run(0.5);

        screen.Tap(button);
        Assert.Equal(1, pressed);
        screen.Host.Run(1);
        Assert.False(toast.IsAlive);
    }
}
