/*
 * Opens the home screen with all offers, resizes the window and compares the areas of what is
 * seen: buttons with the window and with one another, buttons with the fighters on the stage, and
 * the trial offer with the plates of the gate. AreaOf brings widgets into screen coordinates, and
 * InWorld takes those on into the world, where the bodies of the fighters are measured. After a
 * resize the game has to run for a while before areas are read, so that the layout has followed.
 */
using System.Numerics;
using Game.Core;
using Game.Home;
using Game.Tests.Online;
using Game.UI;
using Game.Visuals;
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

            // Guards against an empty pass: with few buttons on show, the checks below would prove
            // little.
            Assert.True(buttons.Length > 25, "The home screen is not full.");
            // Two opposite corners are enough for an upright rectangle. One unit of tolerance
            // absorbs rounding.
            Assert.All(buttons, button => Assert.True(window.GrownBy(1).Contains(button.Area.Min) && window.GrownBy(1).Contains(button.Area.Max), $"{button} leaves {window}"));
            // Compares each pair once: the button at index 2 is checked against those from index 3
            // on, and so never against itself.
            Assert.All(buttons.Index(), one => Assert.All(buttons.Skip(one.Index + 1), other =>
                Assert.False(one.Item.Area.Overlaps(other.Area), $"{one.Item} lies on {other}")));
        });
    }

    [Fact]
    public void No_button_of_a_full_home_screen_covers_the_hero_or_the_enemy_of_any_world()
    {
        using Device device = new();
        AllOffers.Open(device.Host);
        HomeStage stage = Scenes.Current.Add(new HomeStage());
        UIMainMenuPanel home = PanelManager.Open<UIMainMenuPanel>();

        // One wide window of 16:9, one narrow of 4:3 and one very wide of 64:27.
        foreach (Vector2 size in (Vector2[])[new(1280, 720), new(1024, 768), new(2560, 1080)])
        {
            device.Host.Window.Resize(size);
            for (int world = 1; world <= Backdrop.WorldCount; world++)
            {
                stage.Show(world);
                device.Host.Run(0.5);
                Figure[] actors = [.. stage.FindAllBelow<Figure>()];
                // Without this count, a stage with no figures would pass the checks below.
                Assert.Equal(2, actors.Length);
                // The centre has to be in view; the edges of a body may reach beyond the window.
                Assert.All(actors, actor => Assert.True(InWorld(home.Canvas!.Area).Contains(actor.Body.Centre)));
                Assert.All(home.FindAllBelow<Button>().Where(static button => button.IsSeen), button => Assert.All(actors, actor =>
                    Assert.False(InWorld(AreaOf(button)).Overlaps(actor.Body), $"{button.Name} covers {actor.Skeleton.Name} in a window of {size}")));
            }
        }
    }

    [Theory]
    [MemberData(nameof(ScreenTourTests.AllLanguages), MemberType = typeof(ScreenTourTests))]
    public void The_offer_of_a_trial_lies_beside_the_player_s_best(string language)
    {
        using Device device = new();
        device.Host.Get<Localization>().Choose(language);
        AllOffers.Open(device.Host);
        UIMainMenuPanel home = PanelManager.Open<UIMainMenuPanel>();
        Widget play = home.GetPlayButton();

        Assert.All(SupportScreenSize.ScreenSizes, size =>
        {
            device.Host.Window.Resize(size);
            device.Host.Run(1);
            // Looked up again after each resize. If no offer is seen, the result is null and
            // AreaOf throws, so the test also demands that the offer is there.
            Plate offer = play.FindAllBelow<Plate>().Find(static plate => plate.Name == "Content" && plate.IsSeen)!;
            Assert.All(home.MainMenuGate.FindAllBelow<Plate>().Where(static plate => plate.IsSeen), plate =>
                Assert.False(AreaOf(plate).Overlaps(AreaOf(offer)), $"The offer lies on {plate.Name} in a window of {size}"));
        });
    }

    /// <summary>
    /// Converts two corners, which is enough as long as the view is not rotated.
    /// </summary>
    private static Bounds InWorld(Bounds area) => new(Screens.Current.ToWorld(area.Min), Screens.Current.ToWorld(area.Max));

    private static Bounds AreaOf(Widget widget) => new(widget.ToScreen(widget.Area.Min), widget.ToScreen(widget.Area.Max));
}
