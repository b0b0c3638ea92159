global using Document = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Game.Online;

/// <summary>A store of documents with text fields. A failure is the exception of the returned task.</summary>
public interface IDocumentStore
{
    /// <summary>Reads documents of one collection as they were at one moment. A missing document is empty.</summary>
    /// <exception cref="InvalidDataException">What is stored is damaged.</exception>
    Task<IReadOnlyList<Document>> GetData(DocumentCollection collection, params string[] documentIds);

    /// <summary>
    /// Replaces all of the documents or none. It writes nothing and returns false when the document
    /// <paramref name="guardId"/> no longer has exactly the fields <paramref name="expected"/>.
    /// </summary>
    Task<bool> Commit(DocumentCollection collection, IReadOnlyDictionary<string, Document> documents, string guardId, Document expected);
}
