using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>The battle of the guild events, which <see cref="Guilds.GuildEventServices"/> starts.</summary>
public sealed class GuildEventModeFeature : Feature
{
    public override void AddTemplates(Templates templates) => templates.Add(
        "GameMode/GuildEvent_GameController",
        static () => BaseGameplayController.Create(new GuildEventGameController { GameModeData = GuildEventWorlds.ModeData }));
}
