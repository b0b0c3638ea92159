namespace Game.Core;

/// <summary>The names of the scenes.</summary>
public static class SceneKey
{
    /// <summary>The scene that the program starts with.</summary>
    public const string FIRST = "FirstScene";

    public const string LOADING = "LoadingScene";

    /// <summary>Restarts the game from the loading screen.</summary>
    public const string DOWNLOADING = "DownloadingScene";

    public const string MENU = "MainScene";
    public const string GAME = "GameScene";
    public const string TOWERHALL_DESIGN = "TowerHallDesignScene";
    public const string TOWERHALL_BATTLE = "TowerHallBattleScene";
}
