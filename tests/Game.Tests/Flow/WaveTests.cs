/*
 * Checks when EnemySpawnHandler starts waves and when it reports a room as clear. The constructor
 * puts the spawner into the arena's scene and records three Messenger events in lists, which the
 * tests compare after host time has passed. Start builds a room from wave rows, sets up the
 * spawner and raises the stage start, so it has to come before anything else in a test.
 */
using Game.Battle;
using Game.Data;

namespace Game.Tests.Flow;

public sealed class WaveTests : IDisposable
{
    /// <summary>
    /// Initialised before the constructor body runs, which needs the arena's scene to add the
    /// spawner.
    /// </summary>
    private readonly Arena arena = new();
    private readonly EnemySpawnHandler spawner = new();
    private readonly List<int> waves = [];
    private readonly List<int> countdown = [];
    private readonly List<bool> clears = [];

    public WaveTests()
    {
        Scenes.Current.Add(new SceneObject { Components = [spawner] });
        Messenger.AddListener(EventKey.WaveStart, (wave, _) => waves.Add(wave));
        Messenger.AddListener(EventKey.WaveCountDown, countdown.Add);
        Messenger.AddListener(EventKey.GameClear, clears.Add);
    }

    private Host Host => arena.Host;

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("Nobody")]
    public void Room_without_enemies_is_clear_when_the_stage_starts(string enemy)
    {
        Start((0, enemy));
        Host.Run(0.1);

        // The flag is true for a room that had nobody to fight. A room cleared by deaths reports
        // false, as the test with three waves shows.
        Assert.Equal([true], clears);
    }

    [Fact]
    public void Next_wave_comes_when_time_is_up_and_the_last_one_has_no_limit()
    {
        Start((0, "Enemy0"), (1, "Enemy0"));
        Host.Run(30);

        // Only the first wave counts down, since the second has no successor. Its enemy joins the
        // first one, which is still alive, so the room stays open.
        Assert.Equal([3, 2, 1, 0], countdown);
        Assert.Equal((2, 0), (spawner.Enemies.Count, clears.Count));
        Assert.All(spawner.Enemies, static enemy => Assert.Equal((true, 200), (enemy.IsActivated, enemy.GetHealthPoint())));
    }

    [Fact]
    public void Deaths_between_waves_skip_no_wave_and_the_room_is_cleared_once()
    {
        // The gap in the wave numbers does no harm either.
        Start((0, "Enemy0"), (1, "Enemy0"), (5, "Enemy0"));
        for (int i = 0; i < 60; i++)
        {
            foreach (Character enemy in spawner.Enemies.Cast<Character>())
                enemy.Dead();
            // These enemies do not come from the spawner. Their deaths must not be counted towards
            // a wave.
            if (i % 3 == 0)
                arena.AddEnemy().Dead();
            Host.Run(0.3);
        }

        // The event carries the position of the wave, not its number, so the wave numbered 5
        // appears as 2.
        Assert.Equal([0, 1, 2], waves);
        Assert.Equal([false], clears);
    }

    [Fact]
    public void Summon_that_is_still_in_its_portal_keeps_the_room_open()
    {
        Start((0, "Enemy0"));
        spawner.Run(spawner.SpawnSingle("Enemy0", 1, default, usePortal: true));
        ((Character)spawner.Enemies[0]).Dead();
        Host.Run(5);
        // The one enemy left is the summon. It counts from the moment it is called, so the death
        // of the other does not clear the room.
        Assert.Equal((1, 0), (spawner.Enemies.Count, clears.Count));

        spawner.ClearAllEnemy();
        Host.Run(2);
        Assert.Single(clears);
    }

    private void Start(params (int Wave, string Enemy)[] rows)
    {
        DungeonRoomEntity room = new() { LevelEnemyStage = 5 };
        foreach ((int wave, string enemy) in rows)
            room.AddWave(new DungeonWaveEntity(wave) { DelayToWave = 4.9f, EnemiesWave = [new EnemyWaveEntity { Enemy = enemy }] });

        MonoGroupNpcSpawnPoint points = new();
        points.AddNpcSpawnPoint(new MonoNpcSpawnPoint());
        spawner.SetUp(points, room);
        Host.Run(0.5);
        // Half a second after SetUp nothing may be clear yet, not even an empty room: that is
        // decided only once the stage start is raised.
        Assert.Empty(clears);
        StageStarter.Raise();
        Host.Frame();
    }

    /// <summary>
    /// Derives from GameController only to reach RaiseStageStart, and is never instantiated.
    /// </summary>
    private abstract class StageStarter : GameController
    {
        public static void Raise() => RaiseStageStart();
    }
}
