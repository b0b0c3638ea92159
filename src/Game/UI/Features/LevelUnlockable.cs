using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Unlocks a feature at an account level. It is a component of the feature's button and also holds back the button's red dots.</summary>
public sealed class LevelUnlockable(string key, int standard) : AndOperatorCondition, IUnlockable
{
    private readonly ValueConfigSearch LevelUnlock = new(key, standard);
    private readonly FilledText goal = new("Common/Level");

    /// <summary>True if even a new player has reached the level.</summary>
    public bool IsOpenFromStart => LevelUnlock.IntValue <= 1;

    public string Goal => goal.With(LevelUnlock.IntValue);

    public string Hint => LocalizeText.GetLocalize("Notice/Title_UnlockAtLevel", LevelUnlock.IntValue);

    private static PlayerContext Player => Host.Current.Get<PlayerContext>();

    public static LevelUnlockable Quest() => new("[Quest]Level_Unlock", 1);

    public static LevelUnlockable Loadout() => new("[Loadout]Level_Unlock", 2);

    public static LevelUnlockable DungeonEvent() => new("[DungeonEvent]Level_Unlock", 3);

    public override bool Validate() => Player.PlayerData.ExpHandler.CurrentLevel >= LevelUnlock.IntValue;

    /// <summary>Listens for level changes also while the button is hidden.</summary>
    protected override void OnCreated()
    {
        PlayerContext player = Player;
        player.LevelChanged += Tell;
        player.Initialized += Refresh;
        Undo(() => player.LevelChanged -= Tell);
        Undo(() => player.Initialized -= Refresh);
    }

    private void Tell(int oldLevel, int newLevel) => Refresh();

    private void Refresh() => Find<IFeatureButton>()?.Init();
}
