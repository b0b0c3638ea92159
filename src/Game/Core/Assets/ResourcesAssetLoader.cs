/*
 * Turns an embedded resource into a finished AssetRequest. Load numbers the request, lets Read
 * open and convert the resource, and hands the outcome to Finish, so a missing resource and
 * malformed JSON both come back as a failed status. Nothing is cached here, since ResourcesLoader
 * keeps the requests.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Core;

/// <summary>Reads settings embedded in the program: strings as they are, other types from JSON.</summary>
public sealed class ResourcesAssetLoader : IAssetLoader
{
    private const string Folder = "settings/";

    private static readonly JsonSerializerOptions Json = new()
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters = { new JsonStringEnumConverter() },
    };

    private int nextRequestId;

    public AssetRequest<T> Load<T>(string address) where T : class
    {
        AssetRequest<T> request = new(nextRequestId++, address);

        try
        {
            request.Finish(Read<T>(address));
        }
        catch (JsonException error)
        {
            request.Finish(null, error);
        }

        return request;
    }

    /// <summary>
    /// The work is done before this returns, so the request's Task is already complete.
    /// </summary>
    public AssetRequest<T> LoadAsync<T>(string address) where T : class => Load<T>(address);

    /// <summary>Embedded settings stay loaded until the program ends.</summary>
    public void Release(AssetRequest request)
    {
    }

    /// <inheritdoc cref="Release"/>
    public void ReleaseAll()
    {
    }

    private static T? Read<T>(string name) where T : class
    {
        using Stream? file = typeof(ResourcesAssetLoader).Assembly.GetManifestResourceStream(Folder + name);

        if (file == null)
            return null;

        // Text loses white space at both ends. JSON that consists of null gives null, which Finish
        // reports as not found.
        return typeof(T) == typeof(string)
            ? (T)(object)new StreamReader(file).ReadToEnd().Trim()
            : JsonSerializer.Deserialize<T>(file, Json);
    }
}
