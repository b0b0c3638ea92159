/*
 * Registers factories by character kind or by name, from which the battle creates its health bars,
 * markers and cross-hair. The names must equal those that GameUIPanel and TrackingTag pass to
 * GameObjectSpawner.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>The templates of health bars, markers and the cross-hair, and the table of boss introductions.</summary>
public sealed class HudFeature : Feature
{
    public override void AddTables(DatabaseManager tables) => tables.Add<BossIntroTable>();

    public override void AddTemplates(Templates templates)
    {
        templates.AddHealthBar(ECharacterType.Player, () => new PlayerHealthBar());
        templates.AddHealthBar(ECharacterType.Boss, () => new BossHealthBar());

        foreach (ECharacterType kind in (ECharacterType[])[ECharacterType.Enemy, ECharacterType.Object, ECharacterType.Damageable])
            templates.AddHealthBar(kind, () => new EnemyHealthBar());

        templates.Add(nameof(AimCrossHair), () => new SceneObject { Components = [new AimCrossHair()] });
        // Each tracking kind has its own address, such as "ScreenCharacterTag Boss", so that the
        // boss marker can be larger: 1.25 instead of the default 0.85.
        templates.Add(ScreenCharacterTag.AddressOf(TrackingTag.Enemy), () => new SceneObject { Components = [new ScreenCharacterTag()] }, isReused: true);
        templates.Add(ScreenCharacterTag.AddressOf(TrackingTag.Boss), () => new SceneObject { Components = [new ScreenCharacterTag { Size = 1.25f }] }, isReused: true);
    }
}
