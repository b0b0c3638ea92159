namespace Game.Battle;

/// <summary>An exit that stays closed until the room is clear and the boss's chest, if there is one, has been opened.</summary>
public abstract class RoomExit : Component
{
    private bool isTriggered;
    private bool waitForChest;

    public bool IsOpen { get; private set; }

    /// <summary>Seconds between clearing the room and opening the exit.</summary>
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
