namespace Game.Battle;

/// <summary>Something that stays shut until the room is clear and a boss's chest, if there is one, is gone.</summary>
public abstract class RoomExit : Component
{
    private bool isTriggered;
    private bool waitForChest;

    public bool IsOpen { get; private set; }

    /// <summary>Seconds from the clearing of the room until it opens.</summary>
    protected abstract float OpenDelay { get; }

    protected abstract void Open();

    protected override void OnEnabled()
    {
        IsOpen = isTriggered = waitForChest = false;
        Listen(EventKey.GameClear, OnGameClear);
        Listen(EventKey.BossChestSpawned, () => waitForChest = true);
        Listen(EventKey.BossChestHidden, () => waitForChest = false);
    }

    private void OnGameClear(bool isInstant)
    {
        if (isTriggered)
            return;

        isTriggered = true;
        Run(OpenWhenFree());
    }

    private async Task OpenWhenFree()
    {
        await Wait(OpenDelay);
        if (waitForChest)
            await Until(() => !waitForChest);

        IsOpen = true;
        Open();
    }
}
