namespace Game.Data;

/// <summary>Remote settings that are kept for the next start.</summary>
public sealed class RemoteConfigSave() : BaseDatasave("RemoteSave")
{
    public Dictionary<string, string> Configs { get; set; } = [];

    public void Set(string key, string value)
    {
        Configs[key] = value;
        Save();
    }

    public string? GetFromSave(string key) => Configs.GetValueOrDefault(key);
}
