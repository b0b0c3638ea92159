/*
 * Registers the guild bosses with the game: their config table, their figures, the templates of
 * their shots, one template for each boss, and the health bar for characters of type BossGuild.
 */
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The three bosses of the guild events, their lives and what they fire.</summary>
public sealed class GuildBossesFeature : Feature
{
    public override void AddTables(DatabaseManager tables) => tables.Add<BossGuildConfigTable>();

    public override void AddFigures() => GuildBossFigures.Register();

    public override void AddTemplates(Templates templates)
    {
        GuildBossShots.Register(templates);
        templates.Add("Enemy/BossGuildWater", Koilossus.Create);
        templates.Add("Enemy/BossGuildWood", Bamboom.Create);
        templates.Add("Enemy/BossGuildMetal", Lodehulk.Create);
        // The bar comes from a factory, so a new one is built at each call.
        templates.AddHealthBar(ECharacterType.BossGuild, static () => new UIHealthBarBossGuild());
    }
}
