using System.Numerics;
using Game.Core;
using Game.Home;
using Game.Tests.Online;
using Game.UI;
using Viewer;

namespace Game.Tests.Home;

public sealed class HomeLayoutTests
{
    [Fact]
    public void Buttons_of_a_full_home_screen_stay_in_the_window_and_apart_at_every_supported_size()
    {
        using Device device = new();
        AllOffers.Open(device.Host);
        UIMainMenuPanel home = PanelManager.Open<UIMainMenuPanel>();

        Assert.All(SupportScreenSize.ScreenSizes, size =>
        {
            device.Host.Window.Resize(size);
            device.Host.Run(1);
            Bounds window = home.Canvas!.Area;
            (string Name, Bounds Area)[] buttons = [.. home.FindAllBelow<Button>().Where(static button => button.IsSeen).Select(static button => (button.Name, AreaOf(button)))];

            Assert.True(buttons.Length > 25, "The home screen is not full.");
            Assert.All(buttons, button => Assert.True(window.GrownBy(1).Contains(button.Area.Min) && window.GrownBy(1).Contains(button.Area.Max), $"{button} leaves {window}"));
            Assert.All(buttons.Index(), one => Assert.All(buttons.Skip(one.Index + 1), other =>
                Assert.False(one.Item.Area.Overlaps(other.Area), $"{one.Item} lies on {other}")));
        });
    }

    private static Bounds AreaOf(Widget widget) => new(widget.ToScreen(widget.Area.Min), widget.ToScreen(widget.Area.Max));
}
