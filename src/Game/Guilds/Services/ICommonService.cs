using GuildProtocol;

namespace Game.Guilds;

/// <summary>
/// Single values below a service's node, by paths such as "abc/Level". In all services a forbidden move is an answer with
/// <c>Success</c> false; everything else that goes wrong is thrown as in <see cref="IGuildConnection.Ask"/>.
/// </summary>
public interface ICommonService
{
    /// <summary>Only one's own name, level and status can be changed. Writing the value that is there already succeeds.</summary>
    Task<BaseResponse> RequestChangeValue<T>(string path, T value);

    void SubscribeChange(string path, Action<GuildSnapshot> onChange);

    void UnsubscribeChange(string path, Action<GuildSnapshot> onChange);
}
