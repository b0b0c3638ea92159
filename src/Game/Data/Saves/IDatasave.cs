namespace Game.Data;

/// <summary>One section of what the player owns.</summary>
public interface IDatasave
{
    /// <summary>Repairs what an older version has left, once all services have started.</summary>
    void Fix();

    /// <summary>A new UTC day has begun; the section is saved afterwards.</summary>
    void NextDay();

    void Save();

    /// <summary>All sections and services are there, none has started.</summary>
    void OnLoaded();
}
