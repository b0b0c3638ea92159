using System.Text;
using System.Text.Json;
using GuildProtocol;

namespace Game.Online;

/// <summary>Keeps each player's messages as a JSON array in a file of the cloud folder.</summary>
public sealed class FolderCloudMessage(CloudFolder cloud, SimulatedFailures failures) : ICloudMessage
{
    public Task<ResponseMessage> FetchMessages(string userId) => Use(files =>
        StrictJson.Read<List<CloudMessage>>(files, FileOf(userId)) is { } messages ? new ResponseMessage(true, "", messages) : new ResponseMessage(false, "Not Exist", []));

    public Task<BaseResponse> DeleteMessages(string userId) => Use(files =>
    {
        files.Delete(FileOf(userId));
        return new BaseResponse(true);
    });

    public Task<BaseResponse> SendMessages(string userId, IReadOnlyList<CloudMessage> messages)
    {
        string json = JsonSerializer.Serialize(messages);
        return Use(files =>
        {
            files.Write(FileOf(userId), Encoding.UTF8.GetBytes(json));
            return new BaseResponse(true, json);
        });
    }

    private static string FileOf(string userId) => $"Players/{CloudFolder.Escape(userId)}/Messages.json";

    private async Task<T> Use<T>(Func<IStorage, T> job)
    {
        await failures.Request(EService.Documents);
        return await cloud.Use(job);
    }
}
