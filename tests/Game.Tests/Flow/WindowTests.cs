/*
 * Checks how the battle reacts to the window: losing the focus must pause it, and the camera must
 * keep the important area in view at different window shapes. The camera tests place the hero or a
 * plain object, give the camera time to settle, and then read Camera.Main.DrawnArea, in which Y
 * grows upwards.
 */
using System.Numerics;
using Game.Battle;

namespace Game.Tests.Flow;

public sealed class WindowTests
{
    [Fact]
    public void Losing_the_focus_pauses_the_battle_until_the_player_continues()
    {
        using Campaign campaign = new();
        campaign.Await(static () => Campaign.Hero.IsVulnerable, "The start of the fight");
        // The key is still held when the focus goes. It must not count as held afterwards, or the
        // hero would keep running without a finger on it.
        campaign.Host.Input.Press(Key.D);
        campaign.Host.Frame();

        campaign.Host.SetPaused(true);
        campaign.Host.Run(0.1);
        double stopped = GameTime.Now;
        campaign.Host.Run(5);
        campaign.Host.SetPaused(false);
        // The window is active again during this second, yet the clock must not move: the pause
        // panel holds the battle until the player continues.
        campaign.Host.Run(1);

        Assert.NotNull(Campaign.Panel<UIPausePanel>());
        Assert.Equal(stopped, GameTime.Now);
        Assert.False(campaign.Host.Input.IsHeld(Key.D));
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(2560, 1080)]
    public void From_the_first_ledge_the_view_shows_both_floor_and_hero(int width, int height)
    {
        using Host host = new();
        host.Window.Resize(new Vector2(width, height));
        CameraController camera = Scenes.Current.Add(new SceneObject()).Add(new CameraController());

        // The followed object stands at the height of the first ledge. The view must reach from
        // below -1.5 to above 6.5 in each window shape.
        camera.Follow(Scenes.Current.Add(new SceneObject { Position = new Vector2(0, 3.5f) }));
        host.Run(3);

        Assert.True(Camera.Main.DrawnArea is { Bottom: < -1.5f, Top: > 6.5f });
    }

    [Fact]
    public void At_the_edge_of_a_room_the_view_shows_the_whole_hero()
    {
        using Campaign campaign = new(stage: 2);
        campaign.Await(static () => Campaign.Hero.IsVulnerable, "The start of the fight");

        Campaign.Hero.SetPosition(new Vector2(Scenes.Find<Map>()!.Boundary.Right - 0.4f, 1.1f));
        campaign.Host.Run(1);

        // The hero stands 0.4 inside the right boundary, so the view has to extend 0.6 to 1.1
        // units beyond the room.
        Assert.InRange(Camera.Main.DrawnArea.Right - Campaign.Hero.Position.X, 1, 1.5f);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 1080)]
    public void In_a_boss_fight_the_floor_stays_in_view_at_the_top_of_a_double_jump(int width, int height)
    {
        using Campaign campaign = new(stage: 10);
        campaign.Host.Window.Resize(new Vector2(width, height));
        campaign.AnswerUntil(static () => Campaign.Hero.IsVulnerable && Campaign.Controller.GetEnemySpawnHandler().Enemies.Any(), "The start of the fight");

        // The camera follows a fixed object at height 7 instead of the hero, which holds the top
        // of the jump still while the view settles.
        CameraController.Instance!.Follow(Scenes.Current.Add(new SceneObject { Position = new Vector2(0, 7) }));
        campaign.Host.Run(2);

        Assert.True(Camera.Main.DrawnArea is { Bottom: < -0.3f, Top: > 9 });
    }
}
