using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The gates of all worlds side by side. The chosen one unfolds into the road of its milestones.</summary>
public sealed class UIDungeonWorldPage : UIContentTab
{
    private const float Gap = 18;

    private readonly DungeonSave progress;
    private readonly UIDungeonWorldItem[] items;
    private readonly ScrollView scroll;
    private int? chosen;

    public UIDungeonWorldPage(DatabaseManager tables, DungeonSave progress)
    {
        this.progress = progress;
        items = [.. tables.Dungeon.Worlds.Select(world => new UIDungeonWorldItem(world, () => Show(world.Dungeon)))];
        scroll = Add(new ScrollView { Anchor = Anchor.Fill, IsVertical = false, IsHorizontal = true, Content = new Row { Spacing = Gap, Children = [.. items] } });
    }

    /// <summary>Opens on the player's current world, or on the world that was chosen last.</summary>
    public override void Show() => Show(chosen ?? progress.CurrentDungeon);

    public void Show(int dungeon)
    {
        chosen = dungeon;
        int index = Math.Max(Array.FindLastIndex(items, item => item.Dungeon <= dungeon), 0);
        for (int i = 0; i < items.Length; i++)
            items[i].Unfold(i == index);

        // Leaves the larger part of the previous gate in sight. Tab reaches its button only when the middle of that is seen.
        EnsureLayout();
        scroll.GlideTo(scroll.Clamped(new Vector2((index - 0.7f) * (UIDungeonWorldItem.CardWidth + Gap), 0)));
    }
}
