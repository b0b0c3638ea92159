using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.UI;
using Game.Visuals;
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildUnlockable() : DungeonUnlockable("[Guild]DungeonUnlock", 5);
