namespace GuildProtocol;

/// <summary>The store's answer to one <see cref="Request"/>.</summary>
public sealed record Answer(EOutcome Outcome, string Message = "", string? Json = null)
{
    public static Answer Done { get; } = new(EOutcome.Success);

    public static Answer With<T>(T data) => new(EOutcome.Success, Json: GuildJson.Write(data));

    public static Answer Failure(string message) => new(EOutcome.Failure, message);

    /// <summary>Returns this answer if it is a success or the failure of a rule.</summary>
    public Answer OrThrow() => Outcome switch
    {
        EOutcome.Refused => throw new GuildRefusedException(Message),
        EOutcome.Unavailable => throw new GuildUnavailableException(Message),
        _ => this,
    };

    public BaseResponse ToResponse() => new(Outcome == EOutcome.Success, Message);

    public ResponseData<T> ToResponse<T>() => new(Outcome == EOutcome.Success, Message, GuildJson.Read<T>(Json));
}
