using System.Text.Json;
using Documents = System.Collections.Generic.Dictionary<string, System.Collections.Generic.IReadOnlyDictionary<string, string>>;

namespace Game.Online;

/// <summary>Stands in for the document store. A collection is one file of the cloud folder, so one rename commits all its documents.</summary>
public sealed class FolderDocumentStore(CloudFolder cloud, SimulatedFailures failures) : IDocumentStore
{
    public static string FileOf(DocumentCollection collection) =>
        $"{collection.CollectionId}/{CloudFolder.Escape(collection.UserId)}/{collection.UserCollectionId}.json";

    public async Task<IReadOnlyList<Document>> GetData(DocumentCollection collection, params string[] documentIds)
    {
        if (!await failures.Request(EService.Documents))
            return [.. documentIds.Select(static _ => new Dictionary<string, string> { ["id"] = "{?%" })];

        return await cloud.Use<IReadOnlyList<Document>>(files =>
        {
            Documents stored = Read(files, collection);
            return [.. documentIds.Select(id => Find(stored, id))];
        });
    }

    public async Task<bool> Commit(DocumentCollection collection, IReadOnlyDictionary<string, Document> documents, string guardId, Document expected)
    {
        await failures.Request(EService.Documents);
        return await cloud.Use(files =>
        {
            Documents stored = Read(files, collection);
            if (!Find(stored, guardId).ToHashSet().SetEquals(expected))
                return false;

            foreach ((string id, Document fields) in documents)
                stored[id] = fields;
            files.Write(FileOf(collection), JsonSerializer.SerializeToUtf8Bytes(stored, UserDataCloud.CompactJson));
            return true;
        });
    }

    private static Document Find(Documents stored, string id) => stored.GetValueOrDefault(id) ?? new Dictionary<string, string>();

    private static Documents Read(IStorage files, DocumentCollection collection)
    {
        try
        {
            return StrictJson.Read<Documents>(files, FileOf(collection)) ?? [];
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{FileOf(collection)} is damaged.", error);
        }
    }
}
