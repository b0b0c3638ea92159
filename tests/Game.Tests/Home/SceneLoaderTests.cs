using Game.Core;
using Game.UI;

namespace Game.Tests.Home;

public sealed class SceneLoaderTests
{
    [Fact]
    public void Loading_a_scene_reports_its_progress_and_ends_a_pause_and_slow_motion()
    {
        using Host host = App.Startup.Start();
        Scenes.Add("Next", static _ => { }, static () => { }, static () => { });
        Pause.Hold();
        GameTime.TIME_SCALE = 0;
        List<float> seen = [];
        int hidden = 0, presented = 0;

        SceneLoader loader = new("Next");
        loader.onSceneLoading += (_, progress) => seen.Add(progress);
        loader.onSceneLoading += static (_, _) => { };
        loader.onLastSceneHidden += _ => hidden++;
        loader.onSceneLoaded += loaded => loaded.Run(loaded.ActiveScene());
        loader.onScenePresented += _ => presented++;
        host.Run(4);

        Assert.Equal(("Next", 1, 1, false), (Scenes.ActiveName, hidden, presented, loader.isSceneLoaded));
        Assert.Equal((false, 1), (Pause.IsHeld, GameTime.TIME_SCALE));
        Assert.Equal(seen.Order(), seen);
        Assert.Contains(seen, static progress => progress is > 0 and < 0.8f);
        Assert.InRange(seen[^1], 0.95f, 1);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(9, false)]
    public void A_scene_that_fails_to_load_is_retried_a_few_times_with_delays(int failures, bool works)
    {
        using Host host = App.Startup.Start(new HostOptions { FailsOnError = false });
        List<double> tries = [];
        Scenes.Add("Next", static _ => { }, () =>
        {
            tries.Add(RealTime.Now);
            if (tries.Count <= failures)
                throw new IOException("no disk");
        });
        int loaded = 0, failed = 0;
        SceneLoader loader = new("Next");
        loader.onSceneLoaded += _ => loaded++;
        loader.onSceneFailed += _ => failed++;
        host.Run(10);

        Assert.Equal((3, works ? 1 : 0, works ? 0 : 1), (tries.Count, loaded, failed));
        Assert.True(tries[1] - tries[0] > 0.4 && tries[2] - tries[1] > 0.9);
    }

    [Fact]
    public void The_loading_screen_stays_if_it_is_shown_again_while_it_fades_out()
    {
        using Host host = App.Startup.Start();
        LoadingScreen screen = LoadingScreen.Instance!;
        screen.Show();
        int picture = screen.CurrentBgIndex;
        screen.Hide();
        host.Run(0.1);
        screen.Show();
        host.Run(2);
        Assert.True(screen.IsShown);

        screen.Hide();
        host.Run(1);
        Assert.False(screen.IsShown);

        screen.Show();
        Assert.Equal(picture, screen.CurrentBgIndex);
    }

    [Theory]
    [InlineData(0.125f, 12)]
    [InlineData(0.375f, 38)]
    [InlineData(1, 100)]
    public void The_loading_percentage_rounds_halves_to_even(float progress, int percent)
    {
        using Host host = App.Startup.Start();
        LoadingScreen.Instance!.SetProgress(progress);
        Assert.Equal(percent, LoadingScreen.Instance.Percent);
    }
}
