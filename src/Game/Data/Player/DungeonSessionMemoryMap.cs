using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>The rooms of a run by stage, so that a resumed run has the same ones.</summary>
public sealed class DungeonSessionMemoryMap
{
    [JsonPropertyName("roomId")]
    public List<int> RoomId { get; set; } = [];

    public void SetIdRooms(List<int> rooms) => RoomId = rooms;

    /// <summary>Beyond the last stage the first room comes again; 0 when there is none.</summary>
    public int GetRoom(int stage) => RoomId.Count == 0 ? 0 : RoomId[stage < RoomId.Count ? stage : 0];

    public void Clear() => RoomId.Clear();
}
