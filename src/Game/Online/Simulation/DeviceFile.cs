using System.Text.Json;
using Game.Core;

namespace Game.Online;

/// <summary>A JSON file of this device, outside the save: a cloud restore neither replaces it nor carries it along.</summary>
internal sealed class DeviceFile<T>(Host host, string name)
    where T : class
{
    private readonly IStorage storage = host.Storage;
    private readonly FileWork work = host.GetOrAdd<FileWork>();

    private string Path => $"device/{name}.json";

    /// <summary>Null when the file is missing or damaged.</summary>
    public T? Read()
    {
        try
        {
            return StrictJson.Read<T>(storage, Path);
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Logger.LogWarning($"[Device] {Path} cannot be read and begins anew: {error.Message}");
            return null;
        }
    }

    /// <summary>Captures the content now, and completes when it is on the disk. Null deletes the file.</summary>
    public Task Write(T? content)
    {
        byte[]? json = content == null ? null : JsonSerializer.SerializeToUtf8Bytes(content);
        return work.Run(() =>
        {
            if (json == null)
                storage.Delete(Path);
            else
                storage.Write(Path, json);
            return true;
        });
    }
}
