/*
 * Shows the guild bosses in one of two ways, chosen by whether the address goes on with a number.
 * Without one, ShowLooks draws a still grid of bosses and looks. With one, Build prepares the
 * save, puts a bot and a Feller among the lasting objects and starts the guild event. The Feller
 * then empties the boss's health again and again until the wished look is reached.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Visuals;
using Play;

namespace Viewer;

/// <summary>The guild bosses: all their looks side by side, or a bot's play of one event.</summary>
internal sealed class GuildBossesPage : Page
{
    private const int Looks = 5;

    private static readonly string[] Bosses = ["Koilossus", "Bamboom", "Lodehulk"];

    public override string Address => "GuildBosses/0";

    public override string Shows => "a bot plays that guild event; add /Look5 to begin at the boss and fell him until he has that look. GuildBosses/Looks shows all fifteen looks";

    public override void Build(SceneObject root, string address)
    {
        string[] words = RestOf(address).Split('/');
        if (!int.TryParse(words[0], out int guildEvent))
        {
            ShowLooks(root);
            return;
        }

        // Takes effect only with exactly two words: "0/Look5" gives 5, "0" gives 0. A second word
        // that doesn't end in a number after its first four letters throws.
        int look = words is [_, var word] ? int.Parse(word["Look".Length..]) : 0;
        PreparedSave.Apply(Host.Current, dungeon: 5);
        // Added to the lasting objects rather than to the root, so that both go on working in the
        // battle's scene.
        Scenes.Lasting.Add(new SceneObject("Bot") { Components = [new BattlePage.Driver(isQuick: false, falls: false), new Feller(look)] });
        LevelStarter.Instance.StartLevel(GameMode.GuildEvent, guildEvent);
        LevelStarter.Instance.Session!.JoinStage(look > 0 ? GuildRuns.BossStage : 0);
    }

    private static void ShowLooks(SceneObject root)
    {
        const float scale = 0.5f;
        const float drawnHeight = 5;
        IReadOnlyList<float> carpHeights = new ValueConfigSearch("[BossGuildWater]Heights").FloatsArray;
        AddGround(root);
        foreach ((int row, string boss) in Bosses.Index())
        {
            for (int look = 0; look < Looks; look++)
            {
                Figure figure = new(Figures.SkeletonOf(boss), $"lv{look + 1}");
                figure.Play(0, "idle", loops: true);
                root.Add(new SceneObject(boss)
                {
                    LocalPosition = new Vector2(look * 3.9f - 7.8f, 1.3f - row * 3.35f),
                    LocalScale = new Vector2(scale * (row == 0 ? carpHeights[look] / drawnHeight : 1)),
                    Components = [figure],
                });
            }
        }
    }

    private sealed class Feller(int look) : Component
    {
        /// <summary>
        /// Runs each frame, but strikes only while the boss is alive, not rising and open to aim.
        /// It ends by itself once the level is no longer below the wished look.
        /// </summary>
        protected override void OnLateUpdate(float delta)
        {
            if (GuildRuns.Boss is { IsDead: false, IsRising: false, CanFocusOn: true } boss && boss.Level < look)
                boss.HealthHandler!.SetHealth(0);
        }
    }
}
