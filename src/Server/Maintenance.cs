namespace Server;

/// <summary>Runs the store's periodic work for as long as the server lives.</summary>
internal sealed class Maintenance(Store store) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        using PeriodicTimer timer = new(Store.MaintenanceInterval);
        while (await timer.WaitForNextTickAsync(stoppingToken))
            await store.Maintain();
    }
}
