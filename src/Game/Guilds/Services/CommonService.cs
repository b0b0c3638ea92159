/*
 * Gives derived services writes to single values and subscriptions to value changes below their
 * own node. A write splits its path into the record and the fields inside it, then sends the value
 * as JSON.
 */
using GuildProtocol;

namespace Game.Guilds;

public abstract class CommonService(IGuildConnection connection, ENode node) : NodeService(connection, node), ICommonService
{
    public virtual Task<BaseResponse> RequestChangeValue<T>(string path, T value)
    {
        (RecordPath record, string[] fields) = RecordPath.Split(Node, path);
        return Ask(new ChangeValue(record, fields, GuildJson.Write(value)));
    }

    public void SubscribeChange(string path, Action<GuildSnapshot> onChange) => Subscribe(path, ENodeEvent.Value, onChange);

    public void UnsubscribeChange(string path, Action<GuildSnapshot> onChange) => Unsubscribe(path, ENodeEvent.Value, onChange);
}
