using Game.App;
using Play;

namespace Game.Tests.Gear;

/// <summary>A sample of what <c>./bench heroes-reliability</c> does at length.</summary>
public sealed class RandomPressTests
{
    [Fact]
    public void Random_presses_on_the_hero_and_equipment_screens_keep_wallet_gun_and_stats_sound()
    {
        using Host host = Startup.Start();

        Assert.Null(new GearPresses(host).Run(presses: 500));
    }
}
