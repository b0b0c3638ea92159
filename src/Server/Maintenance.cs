namespace Server;

/// <summary>Runs the periodic work of the store and the certificate for as long as the server lives.</summary>
internal sealed class Maintenance(Store store, TimeProvider time, ServerCertificate? certificate) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        using PeriodicTimer timer = new(Store.MaintenanceInterval, time);
        while (await timer.WaitForNextTickAsync(stoppingToken))
        {
            await store.Maintain();
            certificate?.Renew(ServerLog.Warn);
        }
    }
}
