/*
 * Shows one milestone of a world and lets the player claim it. Whether it was reached is read once
 * in the constructor, while the claimed state is read from the save at each call. The local
 * functions IsClaimed and IsWaiting combine the two and decide what is visible. Claiming goes
 * through DungeonWorldService, which checks again and pays.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A stop on a world's road: the boss's face, the loot, and the button that claims it.</summary>
internal sealed class UIDungeonWorldStageItem : Widget
{
    public UIDungeonWorldStageItem(DungeonWorldStageEntity milestone)
    {
        DungeonWorldService worlds = Host.Current.Get<DungeonWorldService>();
        // May be null, which counts as not claimed.
        DungeonWorldStageSave? save = DataManager.Save.DungeonWorld.Get(milestone.Dungeon, milestone.Stage);
        // Fixed for the life of the widget: a stop built too early keeps its lock and grey face
        // until a new one is built.
        bool isReached = worlds.IsReached(milestone.Dungeon, milestone.Stage);
        string title = LocalizeText.GetLocalize("Common/Title_World_ClearRoom", milestone.Stage);
        Image face = new() { Size = new Vector2(150), IsGrey = !isReached };
        // The face goes by Index, the boss's position counted from 0, while the save and the
        // service go by Stage. Index 0 in world 0 gives boss_1_map_1.
        face.Show(AvatarOf(milestone.Dungeon, milestone.Index));
        Size = new Vector2(360, 740);
        // Loot slots share a width of 318 and are at most 130 wide: two rewards get 130 each,
        // three get 106. At the bottom, one of three things shows: the button when reached and
        // unclaimed, the mark when claimed, or the lock when neither.
        Children =
        [
            new Image($"world{milestone.Dungeon + 1}-road/road") { Size = new Vector2(360, 300), At = new Vector2(0, 160) },
            new Image(Kit.Rays) { Size = new Vector2(340), At = new Vector2(0, 200), IsShown = IsWaiting, Components = [new Spinner { DegreesPerSecond = 18 }] },
            new Image(isReached ? "ui-kit-4/ring.on" : "ui-kit-4/ring") { Size = new Vector2(196), At = new Vector2(0, 200), Children = [face] },
            new Label { Text = () => title, Style = TextStyle.Button, MaxWidth = 330, At = new Vector2(0, -30) },
            new Row
            {
                At = new Vector2(0, -140),
                Spacing = 6,
                Children =
                [
                    .. milestone.Reward
                        .Select(static loot => loot.Data)
                        .OfType<ILootData>()
                        .Select(loot => UILootSlot.Create(loot, Math.Min(130, 318f / milestone.Reward.Count), hasTooltip: true)),
                ],
            },
            new Widget
            {
                At = new Vector2(0, -286),
                Children =
                [
                    new UIBaseButton
                    {
                        // World and stage together keep the name distinct among the stops of all
                        // roads.
                        Name = $"ButtonClaim{milestone.Dungeon}_{milestone.Stage}",
                        Key = "Common/Claim",
                        Look = ButtonLook.Primary,
                        Width = 250,
                        IsDefault = true,
                        IsShown = IsWaiting,
                        Clicked = Claim,
                    },
                    new UIDoneMark("Common/Claimed", letterSize: 34) { IsShown = IsClaimed },
                    new Image("features-2/lock") { Size = new Vector2(80), IsShown = () => !isReached && !IsClaimed() },
                ],
            },
        ];

        bool IsClaimed() => save?.IsClaimed == true;

        // Also drives the rays behind the face, so they vanish together with the button once the
        // claim is saved.
        bool IsWaiting() => isReached && !IsClaimed();

        void Claim()
        {
            // The loot has already been credited when it is shown. A refused claim returns null
            // and shows nothing.
            if (worlds.Claim(milestone.Dungeon, milestone.Stage) is { } loot)
                PanelManager.ShowRewards(loot, isLoot: false);
        }
    }

    /// <summary>The face of a boss.</summary>
    /// <param name="dungeon">The boss's world.</param>
    /// <param name="index">The boss's position among the bosses of the world.</param>
    public static Sprite? AvatarOf(int dungeon, int index) => ResourcesLoader.GetSprite(AtlasName.AvatarBoss, $"boss_{index + 1}_map_{dungeon + 1}");
}
