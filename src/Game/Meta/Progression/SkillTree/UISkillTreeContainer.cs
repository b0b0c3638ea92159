using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>
/// The scrolling strip of the skill tree, drawn as a branch. The branch has leaves up to the last purchase. This progress is animated while no
/// pop-up covers the screen, and the hero walks with it.
/// </summary>
public sealed class UISkillTreeContainer : Widget
{
    public const float CellWidth = 300;

    private const float StripHeight = 860;
    private const float SlowestNodesPerSecond = 1.8f;

    private static readonly Color Sunlight = Color.Hex("FFE9A0").WithAlpha(0.2f);
    private static readonly Color Gloom = Color.Hex("1B1433").WithAlpha(0.5f);

    private readonly Sprite bare = Sprites.Get("bough/bare");
    private readonly Sprite lush = Sprites.Get("bough/lush");
    private readonly Sprite crown = Sprites.Get("bough/crown");
    private readonly Sprite trunk = Sprites.Get("bough/trunk");
    private readonly SkillTreeService service;
    private readonly ScrollList<int> scrollView;
    private readonly UIPlayerActor hero = new() { FigureHeight = 165, TouchMode = TouchMode.Transparent };
    private readonly WidgetEffect heroPlace;
    private bool isWalking;

    public UISkillTreeContainer(SkillTreeService service, EHero shownHero)
    {
        this.service = service;
        Anchor = Anchor.Fill;

        // One empty cell at each end leaves room for the trunk and for the hero.
        int[] positions = [.. Enumerable.Range(-1, service.Chain.Count + 2)];
        scrollView = Add(new ScrollList<int>
        {
            Anchor = Anchor.Fill,
            IsHorizontal = true,
            IsVertical = false,
            ShowsThumb = false,
            PlayerAt = () => (int)Sap + 1,
            RowSize = new Vector2(CellWidth, StripHeight),
            Items = () => positions,
            ReusedRow = slot => new UISkillTreeItem(slot, this, service),
        });
        heroPlace = Add(hero).AddEffect();
        hero.Show(shownHero);
    }

    /// <summary>The animated progress: the number of passed nodes, with the fraction of the next.</summary>
    public float Sap { get; private set; }

    /// <summary>The last node that the animated progress has passed; -1 before the first.</summary>
    public int CurrentSkill => (int)Sap - 1;

    /// <summary>How far the middle of the bough lies above the middle of the screen, at a distance from the first cell's left edge.</summary>
    public static float HeightAt(float x) => 22 * MathF.Sin(x / (3 * CellWidth) * MathF.Tau);

    public void Init()
    {
        Sap = service.Progress;
        scrollView.ScrollTo((int)Sap + 1);
    }

    protected override void OnUpdate(float delta)
    {
        int goal = service.Progress;
        Walk(Sap < goal && PanelManager.Instance?.Top == FindAbove<Panel>());
        if (!isWalking)
            return;

        int before = CurrentSkill;
        Sap = Math.Min(goal, Sap + Math.Max(SlowestNodesPerSecond, goal - Sap) * delta);
        scrollView.GlideTo(scrollView.OffsetTo((int)MathF.Ceiling(Sap) + 1));
        if (CurrentSkill > before)
            (scrollView.FindRow(CurrentSkill + 1) as UISkillTreeItem)?.Burst();
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        float start = area.Left + CellWidth - scrollView.Offset.X;
        float front = start + Sap * CellWidth;
        Bounds bough = new(new Vector2(Math.Max(area.Left, start), -150), new Vector2(area.Right, 150));

        DrawAir(batch, area, front);
        DrawCrowns(batch, area, start);
        batch.Tiled(bare, bough, new Vector2(start, bough.Bottom));
        if (front > bough.Left)
            batch.Tiled(lush, new Bounds(bough.Min, new Vector2(Math.Min(front, area.Right), bough.Top)), new Vector2(start, bough.Bottom));
        DrawTrunk(batch, start);
        batch.Light(new Vector2(front, HeightAt(front - start)), 330 + 24 * MathF.Sin(RealTime.Now.Within(Periods.Waves) * 3), Sunlight.WithAlpha(0.75f));
        DrawTip(batch, front, start);
        heroPlace.Shift = new Vector2(front + 10, HeightAt(front + 10 - start) + 58 + hero.FigureHeight / 2);
    }

    /// <summary>Darkens the background beyond the progress, with a soft border.</summary>
    private static void DrawAir(Batch batch, Bounds area, float front)
    {
        const float Border = 500;
        batch.Gradient(Matrix3x2.CreateRotation(-MathF.PI / 2), new Bounds(new Vector2(area.Bottom, front), new Vector2(area.Top, front + Border)), Gloom, Gloom.WithAlpha(0));
        if (front + Border < area.Right)
            batch.Rectangle(Matrix3x2.Identity, new Bounds(new Vector2(front + Border, area.Bottom), area.Max), Gloom);
    }

    private void DrawCrowns(Batch batch, Bounds area, float start)
    {
        int first = Math.Max(0, (int)((area.Left - start) / CellWidth) - 1);
        for (int node = first; node < Sap && start + (node - 1) * CellWidth < area.Right; node++)
        {
            float growth = Ease.OutBack.At(Math.Min(Sap - node, 1));
            Vector2 centre = new(start + (node + 0.4f) * CellWidth, node % 2 == 0 ? 150 : -40);
            batch.Centered(crown, centre, scale: growth * (0.82f + node % 3 * 0.06f), degrees: 2 * MathF.Sin(RealTime.Now.Within(Periods.Waves) + node));
        }
    }

    /// <summary>Young leaves where the living bark ends.</summary>
    private void DrawTip(Batch batch, float front, float start) =>
        batch.Centered(crown, new Vector2(front, HeightAt(front - start)), scale: 0.36f, degrees: 3 * MathF.Sin(RealTime.Now.Within(Periods.Waves)));

    /// <summary>The trunk's picture ends in the bough, and goes on to the left for a strip that is pulled beyond its start.</summary>
    private void DrawTrunk(Batch batch, float start)
    {
        Vector2 size = trunk.BoxSize;
        batch.Rectangle(Matrix3x2.Identity, new Bounds(new Vector2(start - 4 * size.X, -size.Y / 2), new Vector2(start - CellWidth - 20, size.Y / 2)), Color.Hex("7E4940"));
        batch.Centered(trunk, new Vector2(start + 1 - size.X / 2, 0));
    }

    private void Walk(bool walks)
    {
        if (walks == isWalking)
            return;

        isWalking = walks;
        if (walks)
            hero.SetAnimation(0, "run/fight", isLoop: true);
        else
            hero.Cheer();
    }
}
