/*
 * Adds a level label to the boss bar: SetUp builds the text once from the actor, and Draw paints
 * it over the seal.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Battle;

/// <summary>The boss bar with a seal at its end that names the boss's life, counted from 1.</summary>
public sealed class UIHealthBarBossGuild : BossHealthBar
{
    private readonly Sprite seal = Sprites.Get("guild-hud/level");
    private readonly TextLayout levelText = new(TextStyle.Button with { Size = 30 });

    public string LevelText { get; private set; } = "";

    public override void SetUp(ActorBase actor)
    {
        base.SetUp(actor);
        // An actor that is not a BossGuild counts as zero deaths and gets level 1; a DeathTime of
        // 4 passes 5 to TruncateValue.
        LevelText = $"Lv {(((actor as BossGuild)?.DeathTime ?? 0) + 1).TruncateValue()}";
        levelText.Set(LevelText.AsSpan());
    }

    protected override void Draw(Batch batch, Bounds area)
    {
        base.Draw(batch, area);
        Vector2 place = new(area.Right + 0.36f, area.Centre.Y);
        batch.Image(seal, Matrix3x2.Identity, Bounds.Around(place, seal.BoxSize / 100), Color.White);
        batch.Text(levelText, Matrix3x2.CreateTranslation(place));
    }
}
