using Game.Battle;
using Game.Data;
using Game.Tests.Flow;

namespace Game.Tests;

public sealed class CardsInCampaignTests
{
    [Fact]
    public void Cards_last_into_the_next_room_and_their_first_wave_meets_its_enemies()
    {
        using Campaign campaign = new();
        campaign.Host.Run(1);

        foreach (EBuff card in (EBuff[])[EBuff.BurningImprove, EBuff.FrozenImprove, EBuff.TinyOne])
            Messenger.Broadcast(EventKey.CastBuffToMainPlayer, card);

        campaign.WinStage();
        bool hasStarted = false;
        Messenger.AddListener(EventKey.GameStart, (_, _) => hasStarted = true);
        campaign.Await(() => hasStarted, "The next stage");
        campaign.Host.Run(0.3);

        IReadOnlyList<ActorBase> enemies = Campaign.Controller.GetEnemySpawnHandler().Enemies;
        Assert.NotEmpty(enemies);
        Assert.All(enemies, enemy => Assert.True(enemy.StatusEngine.HasStatus<FlameStatus>() && enemy.StatusEngine.HasStatus<FreezeStatus>()));
        Assert.Equal(0.8f, Campaign.Hero.Object.LocalScale.Y);
    }

    [Fact]
    public void A_second_pause_opens_no_second_panel()
    {
        using Campaign campaign = new();
        Campaign.Controller.Pause();
        Campaign.Controller.Pause();

        Assert.Single(RangeRun.Open<UIPausePanel>());
    }
}
