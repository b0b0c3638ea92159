using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>An answer or an event. Both travel in one stream, so the events of a command arrive before its answer.</summary>
/// <param name="Number">The number of the request for an answer, the id of the watch for an event.</param>
/// <param name="Answer">Null for an event.</param>
/// <param name="Json">For an event: the record (null if there is none), or the new <see cref="Entry"/> values of a list.</param>
public sealed record ServerMessage(long Number, Answer? Answer = null, JsonText? Json = null)
{
    /// <summary>It tells the state of a record. The next one of the same watch replaces it if it has not been sent yet.</summary>
    [JsonIgnore]
    public bool IsState { get; init; }

    /// <summary>The client's method that takes an array of messages.</summary>
    public const string ReceiveMethod = "Receive";

    /// <summary>The server's method that takes a request's number and JSON text.</summary>
    public const string SendMethod = "Send";
}
