using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Unlocks a feature at an account level. It is a component of the feature's button and also holds back the button's red dots.</summary>
public sealed class LevelUnlockable(string key, int standard) : AndOperatorCondition, IUnlockable
{
    private readonly ValueConfigSearch LevelUnlock = new(key, standard);

    /// <summary>True if even a new player has reached the level.</summary>
    public bool IsOpenFromStart => LevelUnlock.IntValue <= 1;

    private static ExpHandler Player => Host.Current.Get<PlayerContext>().PlayerData.ExpHandler;

    public static LevelUnlockable Quest() => new("[Quest]Level_Unlock", 1);

    public static LevelUnlockable Loadout() => new("[Loadout]Level_Unlock", 2);

    public static LevelUnlockable DungeonEvent() => new("[DungeonEvent]Level_Unlock", 3);

    public override bool Validate() => Player.CurrentLevel >= LevelUnlock.IntValue;

    /// <summary>Listens for level changes also while the button is hidden.</summary>
    protected override void OnCreated()
    {
        ExpHandler player = Player;
        player.OnLevelChanged += Tell;
        Undo(() => player.OnLevelChanged -= Tell);
    }

    private void Tell(int oldLevel, int newLevel) => Find<IFeatureButton>()?.Init();
}
