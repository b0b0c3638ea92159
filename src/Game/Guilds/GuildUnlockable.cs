using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.UI;
using Game.Visuals;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The guild opens when its dungeon is reached.</summary>
public sealed class GuildUnlockable : AndOperatorCondition, IUnlockable
{
    private readonly ValueConfigSearch dungeonUnlock = new("[Guild]DungeonUnlock", 5);

    /// <summary>Counted from 0.</summary>
    public int Dungeon => dungeonUnlock.IntValue;

    public override bool Validate() => DataManager.Save.Dungeon.CurrentDungeon >= Dungeon;
}
