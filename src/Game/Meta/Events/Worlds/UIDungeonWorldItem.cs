/*
 * Shows one world as a gate card that can unfold a road of milestones. UIDungeonWorldPage creates
 * the items and calls Unfold on all of them, with true for the chosen one. The card is built in
 * the constructor and the road at the first unfolding. A press on the card's button runs the
 * page's callback, which comes back here through Unfold. The field road links the two: while it is
 * active, the button is hidden.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The tall card of a world's gate, and beside it the road with one stop for each milestone.</summary>
internal sealed class UIDungeonWorldItem : Row
{
    /// <summary>
    /// Public because the page computes its scroll position from it.
    /// </summary>
    public const float CardWidth = 330;
    private const float CardHeight = 760;

    private readonly DungeonWorldSaves claims = DataManager.Save.DungeonWorld;
    private readonly DungeonSave progress = DataManager.Save.Dungeon;
    /// <summary>
    /// Null until the first unfolding, then kept and switched on or off.
    /// </summary>
    private Widget? road;

    public UIDungeonWorldItem(DungeonEntity world, Action choose)
    {
        Dungeon = world.Dungeon;
        Spacing = 4;
        // Read once, so the grey gate and the lock stay as they are for the life of this item.
        bool isOpen = progress.CanPlayDungeon(Dungeon);
        string stages = LocalizeText.GetLocalize("Common/Title_World_RoomCount", world.Stages.Count);
        Add(new Plate("quests/gate")
        {
            Size = new Vector2(CardWidth, CardHeight),
            IsGrey = !isOpen,
            Children =
            [
                new Image(Kit.Glow) { Size = new Vector2(320), At = new Vector2(0, 70), IsVisible = isOpen },
                new Image($"{AtlasName.DungeonIcon}/{Dungeon + 1}") { Size = new Vector2(290), At = new Vector2(0, 70) },
                new Label { Text = () => $"{Dungeon + 1}", Style = TextStyle.Huge, At = new Vector2(0, 284) },
                new Label { Key = $"Dungeon/Dungeon_{Dungeon + 1}", Style = TextStyle.Button, MaxWidth = CardWidth - 44, At = new Vector2(0, -140) },
                new Label { Text = () => stages, Style = TextStyle.Body, At = new Vector2(0, -190) },
                new Widget { At = new Vector2(0, -286), Children = [isOpen ? EnterButton(choose) : new Image("features-2/lock") { Size = new Vector2(96) }] },
            ],
        });
    }

    /// <summary>
    /// Counts from 0, while labels and picture names count from 1: world 0 shows "1" and uses
    /// world1-road/land.
    /// </summary>
    public int Dungeon { get; }

    /// <summary>The road is built when it is first needed.</summary>
    public void Unfold(bool isUnfolded)
    {
        if (isUnfolded)
            road ??= Add(Road());
        // Folding a road that was never built does nothing, so worlds that are not visited cost no
        // widgets.
        road?.SetActive(isUnfolded);
    }

    /// <summary>
    /// Built for open worlds; a closed one gets a lock instead. The caption and the badge are
    /// worked out when asked for, so they follow claims made on the road.
    /// </summary>
    private UIBaseButton EnterButton(Action choose)
    {
        List<DungeonWorldStageSave> stages = claims.StagesOf(Dungeon);
        Predicate<DungeonWorldStageSave> isWaiting = stage => !stage.IsClaimed && stage.IsReached(progress);
        return new UIBaseButton
        {
            Name = $"ButtonWorld{Dungeon}",
            Text = () => LocalizeText.GetLocalize(claims.IsClaimAll(Dungeon) ? "Quest/AllClaimed" : "Quest/Rewards"),
            Width = 270,
            IsShown = () => road?.IsActive != true,
            Clicked = choose,
            Children = [new Image(Kit.Badge) { Size = new Vector2(36), Anchor = Anchor.TopRight, At = new Vector2(36, 20), IsShown = () => stages.Exists(isWaiting) }],
        };
    }

    private Plate Road() => new($"world{Dungeon + 1}-road/land")
    {
        Height = CardHeight,
        Children =
        [
            new Row
            {
                // No gap, so that the road pictures of neighbouring stops, each as wide as its
                // stop, join into one. A world without a row in the table gets an empty road.
                Spacing = 0,
                Margin = new Edges(9, 0),
                Children = [.. (DataManager.Base.DungeonWorld.Get(Dungeon)?.Stages ?? []).Select(static stage => new UIDungeonWorldStageItem(stage))],
            },
        ],
    };
}
