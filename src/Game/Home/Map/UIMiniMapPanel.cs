using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>The gates of all worlds side by side, with the selected one in the middle, and the buttons that page through them.</summary>
public sealed class UIMiniMapPanel : Widget
{
    private const float Distance = 1100;
    private const float Small = 0.8f;
    private const float StepSeconds = 0.2f;
    private const float FadeIn = 0.15f;

    /// <summary>The seconds after a scroll to a gate in which paging is blocked.</summary>
    private const float Settling = 1.1f;

    private readonly DungeonMapMenu liveData;
    private readonly DungeonSave m_DungeonSave;
    private readonly DungeonTable m_DungeonTable;
    private readonly Widget m_Content = new() { Anchor = Anchor.BottomEdge, Height = 1 };
    private readonly WidgetEffect scroll;
    private readonly List<UIMapItem> m_Items = [];
    private readonly List<WidgetEffect> looks = [];
    private readonly List<Tween> moves = [];
    private readonly FlowGroup settling = new(TimeKind.Real);
    private bool scrolling;

    public UIMiniMapPanel(DungeonMapMenu liveData, DungeonSave dungeonSave, DungeonTable dungeonTable)
    {
        (this.liveData, m_DungeonSave, m_DungeonTable) = (liveData, dungeonSave, dungeonTable);
        Anchor = Anchor.Fill;
        scroll = m_Content.AddEffect();
        Add(m_Content);
        Add(BackButton = Arrow("ButtonBack", -1));
        Add(NextButton = Arrow("ButtonNext", 1));
    }

    public UIBaseButton NextButton { get; }

    public UIBaseButton BackButton { get; }

    /// <summary>The height of the ground on which the gates stand.</summary>
    public float Floor { get; set => Place(field = value); }

    /// <summary>The index of the selected gate.</summary>
    public int CurrentDungeonId { get; private set; }

    public IReadOnlyList<UIMapItem> Items => m_Items;

    /// <summary>The gate of the world that the player has reached.</summary>
    public UIMapItem? GetCurrentMap() => m_Items.Find(item => item.DungeonId == m_DungeonSave.CurrentDungeon);

    /// <summary>Rebuilds all gates and selects that of the world that the player has reached.</summary>
    public void Setup()
    {
        foreach (UIMapItem item in m_Items)
            item.Destroy();
        m_Items.Clear();
        looks.Clear();

        // The road ends at the first world that does not exist.
        for (int dungeon = 0; m_DungeonTable.Has(dungeon); dungeon++)
            AddGate(dungeon);
        AddGate(UIMapItem.COMING_SOON);
        SelectCurrent();
    }

    /// <summary>Selects the gate of the world that the player has reached and brings it to the middle.</summary>
    public void SelectCurrent()
    {
        Select(Math.Clamp(m_DungeonSave.CurrentDungeon, 0, Math.Max(m_Items.Count - 2, 0)));
        ScrollToDungeon(m_Items[CurrentDungeonId].DungeonId);
    }

    public void NextOnClicked() => Page(1);

    public void PreviousOnClicked() => Page(-1);

    /// <summary>Scrolls to a gate without selecting it. An unknown id scrolls to the first gate.</summary>
    public void ScrollToDungeon(int dungeonId)
    {
        int index = Math.Max(m_Items.FindIndex(item => item.DungeonId == dungeonId), 0);
        settling.Stop();
        scrolling = true;
        settling.Delay(Settling, () => scrolling = false);
        Bring(index, looks[index].Scale.X, FadeIn, FadeIn);
        scroll.Shift = new Vector2(-index * Distance, 0);
    }

    protected override void OnDisabled()
    {
        settling.Stop();
        scrolling = false;
    }

    private UIBaseButton Arrow(string name, int direction) => new()
    {
        Name = name,
        Anchor = Anchor.Bottom,
        At = new Vector2(direction * 330, 0),
        MinWidth = 0,
        Size = new Vector2(104),
        Padding = new Edges(0, 2, 0, 14),
        Icon = static () => Kit.Arrow,
        IconSize = 64,
        FacesLeft = direction < 0,
        Clicked = direction > 0 ? NextOnClicked : PreviousOnClicked,
        IsShown = () => CurrentDungeonId + direction >= 0 && CurrentDungeonId + direction < m_Items.Count,
    };

    private void Place(float floor)
    {
        m_Content.Margin = new Edges(0, 0, 0, floor);
        NextButton.Margin = BackButton.Margin = new Edges(0, 0, 0, floor + 350);
    }

    private void AddGate(int dungeonId)
    {
        UIMapItem item = new(dungeonId) { At = new Vector2(m_Items.Count * Distance, 0) };
        WidgetEffect look = item.AddEffect();
        (look.Scale, look.Alpha) = (new Vector2(Small), 0);
        m_Items.Add(item);
        looks.Add(look);
        m_Content.Add(item);
    }

    private void Page(int direction)
    {
        if (scrolling)
            return;

        float fadeOut = direction > 0 ? 0.15f : 0.2f;
        Select(Math.Clamp(CurrentDungeonId + direction, 0, m_Items.Count - 1));
        Bring(CurrentDungeonId, 0, fadeOut, fadeOut);
        moves.Add(Tweens.Count(this, scroll.Shift.X, -CurrentDungeonId * Distance, StepSeconds, x => scroll.Shift = new Vector2(x, 0)));
    }

    private void Select(int index)
    {
        CurrentDungeonId = index;
        liveData.CurrentDungeon = index;
        Messenger.Broadcast(EventKey.SelectMap, m_Items[index].DungeonId);
    }

    /// <summary>Scales one gate up and fades it in, and does the reverse with all others.</summary>
    private void Bring(int chosen, float fromScale, float fadeIn, float fadeOut)
    {
        foreach (Tween move in moves)
            move.Stop();
        moves.Clear();

        for (int i = 0; i < m_Items.Count; i++)
        {
            WidgetEffect look = looks[i];
            bool isChosen = i == chosen;
            m_Items[i].TouchMode = isChosen ? TouchMode.Open : TouchMode.Transparent;
            moves.Add(Tweens.Count(this, isChosen ? fromScale : look.Scale.X, isChosen ? 1 : Small, StepSeconds, scale => look.Scale = new Vector2(scale)));
            moves.Add(Tweens.Count(this, isChosen ? 0 : look.Alpha, isChosen ? 1 : 0, isChosen ? fadeIn : fadeOut, alpha => look.Alpha = alpha));
        }
    }
}
