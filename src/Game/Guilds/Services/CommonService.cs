using GuildProtocol;

namespace Game.Guilds;

public abstract class CommonService(IGuildConnection connection, ENode node) : NodeService(connection, node), ICommonService
{
    public Task<BaseResponse> RequestChangeValue<T>(string path, T value) => ChangeValue(path, value);

    public void SubscribeChange(string path, Action<GuildSnapshot> onChange) => Subscribe(path, ENodeEvent.Value, onChange);

    public void UnsubscribeChange(string path, Action<GuildSnapshot> onChange) => Unsubscribe(path, ENodeEvent.Value, onChange);
}
