namespace Game.Data;

/// <summary>Static access to all data: the player's saves, the tables, and state that lasts until the program ends.</summary>
public static class DataManager
{
    public static DatasaveManager Save => Host.Current.Get<DatasaveManager>();

    public static DatabaseManager Base => Host.Current.Get<DatabaseManager>();

    public static DataliveManager Live => Host.Current.Get<DataliveManager>();

    public static DataFeatures Features => Host.Current.Get<DataFeatures>();

    /// <summary>Reads all tables again, for developers who changed a cell while the game runs: the game's own, or those of a folder.</summary>
    public static void ReloadDatabase(TableSource? source = null)
    {
        Base.LoadDatabase(source ?? TableSource.Shipped);
        Features.Player?.InitializePlayerData();
    }
}
