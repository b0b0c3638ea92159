/*
 * Builds a gate from an arch, a title and, for a real world, boss markers, a pill with the best
 * stage, a dungeon world button and perhaps a button for new cards. The constructor settles which
 * parts exist. OnRefresh then sets what depends on progress: the grey and the light of the arch,
 * and whether the bosses are seen. HoldBosses and EnterBosses belong together, as the first hides
 * the markers and the second lets them in one after another.
 */
using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Home;

/// <summary>One gate of the home screen, with the name and the bosses of its world.</summary>
public sealed class UIMapItem : Widget
{
    /// <summary>The id of the barred gate after the last world.</summary>
    public const int COMING_SOON = -1;

    private const float ItemWidth = 700;
    private const float ItemHeight = 660;

    private readonly DungeonSave dungeons = DataManager.Save.Dungeon;
    private readonly List<UIMapBossVisual> mapBossVisuals = [];
    private readonly FilledText bestCleanedTxt = new(LocalizeKey.CommonKey._Best);
    private readonly GateArch arch;
    private readonly string nameKey;
    private readonly int stageCount;

    public UIMapItem(int dungeonId)
    {
        DungeonId = dungeonId;
        Name = $"UIMapItem_{dungeonId}";
        Size = new Vector2(ItemWidth, ItemHeight);
        Anchor = Anchor.Bottom;

        // Ids count from 0 and text keys from 1, so id 0 reads Dungeon/Dungeon_1. The id -1 would
        // give Dungeon_0, but Title takes another text for the barred gate.
        nameKey = $"Dungeon/Dungeon_{dungeonId + 1}";
        stageCount = DataManager.Base.Dungeon.Get(dungeonId)?.Stages.Count ?? 0;
        arch = Add(new GateArch(isBarred: dungeonId == COMING_SOON));
        Add(new UIHeader { Anchor = Anchor.Top, Width = 600, TitleText = () => Title });

        // The barred gate ends here, so its list of bosses stays empty and the loops over it do
        // nothing.
        if (dungeonId == COMING_SOON)
            return;

        foreach (DungeonWorldStageSave stage in DataManager.Save.DungeonWorld.StagesOf(dungeonId))
            mapBossVisuals.Add(new UIMapBossVisual(stage));
        Add(new Row { Anchor = Anchor.Top, Margin = new Edges(0, 116, 0, 0), Spacing = 40, Children = [.. mapBossVisuals] });
        Add(new Plate(Kit.Pill)
        {
            Anchor = Anchor.Bottom.By(0.5f, 1),
            Margin = new Edges(0, 0, 0, -16),
            Size = new Vector2(300, 56),
            IsShown = () => dungeons.CurrentDungeon == DungeonId,
            Children = [new Label { Text = () => bestCleanedTxt.With(dungeons.BestStage, stageCount), Style = TextStyle.Label }],
        });

        Add(new UIButtonDungeonWorld { Anchor = Anchor.TopRight, At = new Vector2(76, 0) });
        // The first card lends the button its icon. A world that unlocks no card gets no button.
        if (DataManager.Base.Buff.BuffUnlockAtDungeon(dungeonId).FirstOrDefault() is { } card)
            Add(NewCardsButton(card));
    }

    public int DungeonId { get; }

    public IReadOnlyList<UIMapBossVisual> MapBossVisuals => mapBossVisuals;

    public bool IsPlayable => DungeonId != COMING_SOON && dungeons.CanPlayDungeon(DungeonId);

    /// <summary>Hides the bosses until <see cref="EnterBosses"/>, or shows them again.</summary>
    public void HoldBosses(bool isHeld)
    {
        foreach (UIMapBossVisual boss in mapBossVisuals)
            boss.IsHeldBack = isHeld;
    }

    public void EnterBosses()
    {
        // Three bosses start after 0.2, 0.5 and 0.8 seconds, so each begins before the one ahead
        // of it has finished.
        for (int i = 0; i < mapBossVisuals.Count; i++)
            mapBossVisuals[i].Enter(after: 0.2f + 0.3f * i);
    }

    private UITileButton NewCardsButton(BuffEntity first) => new()
    {
        Name = "ButtonNewCards",
        Anchor = Anchor.TopLeft,
        At = new Vector2(-76, 0),
        Title = "Common/Title_New_Cards",
        Picture = () => first.IconSprite?.Name ?? "",
        Clicked = () => PanelManager.Open<UINewBuffPanel>(panel => panel.Show(DungeonId)),
    };

    private Phrase Title => DungeonId == COMING_SOON
        ? LocalizeText.GetLocalize(LocalizeKey.CommonKey._Title_DungeonCommingSoon)
        : (Phrase)$"{DungeonId + 1}. {LocalizeText.GetLocalize(nameKey)}";

    protected override void OnRefresh()
    {
        bool isPlayable = IsPlayable;
        // A locked world is grey and dark, while the barred gate keeps its colours. SetLit changes
        // nothing there, as that arch has no light.
        arch.IsGrey = !isPlayable && DungeonId != COMING_SOON;
        arch.SetLit(isPlayable);
        // This hides the whole marker, whereas IsHeldBack hides the body inside it, so a refresh
        // does not end a hold.
        foreach (UIMapBossVisual boss in mapBossVisuals)
            boss.IsVisible = isPlayable;
    }
}
