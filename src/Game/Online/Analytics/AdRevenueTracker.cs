using Game.Core;

namespace Game.Online;

/// <summary>Passes on the revenue of shown ads, the newest first and at a limited rate.</summary>
public sealed class AdRevenueTracker : Service
{
    private const double Spacing = 0.25;

    private readonly Stack<ImpressionData> stack = new();
    private double time;

    public event Action<ImpressionData>? sendRevenueEvent;

    public void AddData(ImpressionData impression) => stack.Push(impression);

    /// <summary>Takes one paid impression from an ad network.</summary>
    public void SendRevenueMediation(string platform, AdInfo info) =>
        AddData(new ImpressionData(info.Revenue, platform, "USD", info.NetworkName, info.AdUnitId, info.Format, info.Placement));

    public override void OnUpdate()
    {
        if (GameTime.Now - time <= Spacing)
            return;

        time = GameTime.Now;
        if (stack.TryPop(out ImpressionData impression))
            sendRevenueEvent?.Invoke(impression);
    }
}
