using Game.UI;

namespace Game.Guilds;

public sealed class GuildUnlockable() : DungeonUnlockable("[Guild]DungeonUnlock", 5);
