namespace Game.Data;

#pragma warning disable RS0030 // The wallet itself.
/// <summary>The wallet: an amount of each currency and material.</summary>
public sealed class ResourcesSave() : BaseDatasave("Resources")
{
    private readonly ValueConfigSearch rechargeSeconds = new("Time_Recharge_Energy");

    public Dictionary<EResource, double> Resources { get; set; } = new() { [EResource.Energy] = 20 };

    /// <summary>The moment from which the next point of energy is counted.</summary>
    [SavedLater]
    public DateTime LastTimeChargeEnergy { get; set; } = UtcClock.Now;

    public double GetResource(EResource resource) => Resources.GetValueOrDefault(resource);

    public bool HasResource(EResource resource, double target) => GetResource(resource) >= target;

    public bool HasResource(ResourceData cost) => HasResource(cost.Resource, cost.Value);

    /// <summary>Whether all of it can be paid together.</summary>
    public bool HasResource(IEnumerable<ResourceData> costs) =>
        costs.GroupBy(cost => cost.Resource).All(cost => HasResource(cost.Key, cost.Sum(part => part.Value)));

    /// <summary>How much more of it fits into the wallet. Only steel has a limit.</summary>
    public double RoomFor(EResource resource) => resource == EResource.Steel && DataManager.Features.SteelCapacity is { } capacity
        ? Math.Max(0, capacity() - GetResource(resource))
        : double.PositiveInfinity;

    /// <summary>
    /// The only way to pay: takes the whole price and saves, or takes nothing and returns false. A negative or non-finite
    /// amount is refused.
    /// </summary>
    public bool TryPay(params IEnumerable<ResourceData> costs)
    {
        ResourceData[] price = [.. costs];
        if (Array.Find(price, static cost => cost.Value < 0 || !double.IsFinite(cost.Value)) is { } invalid)
        {
            Logger.LogWarning($"[{Key}] the price \"{invalid}\" is refused");
            return false;
        }

        if (!HasResource(price))
            return false;

        // Listeners are told afterwards, so that none of them can spend what the rest of the price needs.
        foreach (ResourceData cost in price)
            Resources[cost.Resource] = Math.Max(0, GetResource(cost.Resource) - cost.Value);
        Save();
        foreach (ResourceData cost in price)
            Messenger.Broadcast(EventKey.UpdateResource, cost.Resource);
        return true;
    }

    /// <inheritdoc cref="TryPay(IEnumerable{ResourceData})"/>
    public bool TryPay(EResource resource, double amount) => TryPay(new ResourceData(resource, amount));

    /// <summary>Adds without any check. Features credit with <see cref="Rewards"/>.</summary>
    public void IncreaseResource(EResource resource, double value, bool save = true)
    {
        double amount = GetResource(resource) + value;
        if (resource == EResource.Steel && DataManager.Features.SteelCapacity is { } capacity)
            amount = Math.Min(amount, Math.Max(capacity(), GetResource(resource)));

        Set(resource, amount, save);
    }

    public void IncreaseResource(ResourceData data, bool save = true) => IncreaseResource(data.Resource, data.Value, save);

    /// <summary>Takes the resources out of a list of rewards.</summary>
    public void IncreaseResource(IEnumerable<LootParams> loots) =>
        IncreaseResources(loots.Select(loot => loot.Data).OfType<ResourceData>());

    public void IncreaseResources(IEnumerable<ResourceData> datas)
    {
        foreach (ResourceData data in datas)
            IncreaseResource(data);
    }

    /// <summary>Subtracts without any check, down to 0. Features pay with <see cref="TryPay(IEnumerable{ResourceData})"/>.</summary>
    public void DecreaseResource(EResource resource, double value, bool save = true)
    {
        if (Resources.ContainsKey(resource))
            Set(resource, Math.Max(0, GetResource(resource) - value), save);
    }

    public void DecreaseResource(ResourceData data, bool save = true) => DecreaseResource(data.Resource, data.Value, save);

    public void DecreaseResources(IEnumerable<ResourceData> datas)
    {
        foreach (ResourceData data in datas)
            DecreaseResource(data);
    }

    public void SetResource(EResource resource, double value) => Set(resource, value, save: true);

    /// <summary>
    /// Gives the energy that has come back since it was counted last, up to what the player can hold. The seconds towards
    /// the next point are kept.
    /// </summary>
    public void CalculateEnergyOffline()
    {
        double room = (DataManager.Features.EnergyCapacity?.Invoke() ?? double.PositiveInfinity) - GetResource(EResource.Energy);
        if (room <= 0)
            return;

        // A clock that was set back counts from now on.
        if (LastTimeChargeEnergy > UtcClock.Now)
            LastTimeChargeEnergy = UtcClock.Now;

        long elapsed = (long)(UtcClock.Now - LastTimeChargeEnergy).TotalSeconds;
        int interval = rechargeSeconds.IntValue;
        long points = interval <= 0 ? 0 : elapsed / interval;
        if (points > 0)
        {
            IncreaseResource(EResource.Energy, Math.Min(points, room));
            LastTimeChargeEnergy = LastTimeChargeEnergy.AddSeconds(points * interval);
        }

        Save();
    }

    /// <summary>Amounts are whole, finite and not negative.</summary>
    public override void Fix()
    {
        foreach (EResource resource in Resources.Keys.ToArray())
            Resources[resource] = double.IsFinite(Resources[resource]) ? Math.Truncate(Math.Max(0, Resources[resource])) : 0;
    }

    private void Set(EResource resource, double amount, bool save)
    {
        Resources[resource] = amount;
        if (save)
            Save();
        Messenger.Broadcast(EventKey.UpdateResource, resource);
    }
}
