/*
 * Draws one cell of the strip and refreshes its widgets from the chain node at the slot's current
 * position. Since the list reuses cells, the node is looked up through the slot each time and not
 * stored. OnRefresh sets pictures, visibility and places, and Draw then uses the fruit's place for
 * the glow. Purchases go through the info panel, while the container's animated progress decides
 * when a bought node looks ripe and calls Burst.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>One reused cell of the strip: a fruit on a twig, above or below the bough, and the sign of a level's last node.</summary>
public sealed class UISkillTreeItem : Widget
{
    /// <summary>
    /// Offsets from the middle of the cell. The vertical ones are multiplied by Side, so the button
    /// lies beyond the fruit on either side of the bough.
    /// </summary>
    private const float TwigX = 40;
    private const float FruitY = 236;
    private const float ButtonY = 372;

    private readonly Sprite twig = Sprites.Get("bough/twig");
    private readonly Sprite bareTwig = Sprites.Get("bough/twig.bare");
    private readonly ListSlot<int> slot;
    private readonly UISkillTreeContainer container;
    private readonly SkillTreeService service;
    private readonly Image skillBgImg = new() { Size = new Vector2(200) };
    private readonly Image skillIconImg = new() { Size = new Vector2(88), At = new Vector2(0, -4) };
    private readonly Image milestoneLevelBgImg = new() { Size = new Vector2(150, 96) };
    private readonly UIBaseButton fruit;
    private readonly UIBaseButton buyButton;
    private readonly WidgetEffect fruitPlace;
    private readonly WidgetEffect buttonPlace;
    private readonly WidgetEffect signPlace;

    public UISkillTreeItem(ListSlot<int> slot, UISkillTreeContainer container, SkillTreeService service)
    {
        (this.slot, this.container, this.service) = (slot, container, service);
        milestoneLevelBgImg.Add(new Label { Text = () => $"Lv. {Entity.Level}", Style = TextStyle.Button });
        fruit = new UIBaseButton { Name = "ButtonNode", Look = ButtonLook.None, Size = new Vector2(190), Padding = 0, Clicked = ItemOnClicked };
        fruit.Add(skillBgImg);
        fruit.Add(skillIconImg);
        // Value is a fraction: 0.125 reads +12.5%, and 0.05 reads +5%.
        fruit.Add(new Label { Text = () => $"+{Entity.Value:0.#%}", Style = TextStyle.Label with { Size = 31 }, At = new Vector2(0, -74) });
        buyButton = new UIBaseButton
        {
            Name = "ButtonBuyNode",
            Height = 76,
            IsDefault = true,
            IconSize = 44,
            Icon = () => ResourcesLoader.GetSprite(AtlasName.Resources, Entity.CostType)?.Name,
            Text = () => $"{Entity.Cost.Value.AsScore()}",
            Clicked = ItemOnClicked,
        };
        (signPlace, fruitPlace, buttonPlace) = (Add(milestoneLevelBgImg).AddEffect(), Add(fruit).AddEffect(), Add(buyButton).AddEffect());
    }

    /// <summary>
    /// The container adds an empty cell at each end: with 10 nodes the items run from -1 to 10, and
    /// only 0 to 9 have a node.
    /// </summary>
    private bool HasNode => slot.Item >= 0 && slot.Item < service.Chain.Count;

    /// <summary>
    /// Clamped because the texts and OnRefresh also read it in the empty end cells: item -1 yields
    /// the first node. Check HasNode before showing anything based on it.
    /// </summary>
    private SkillTreeStageEntity Entity => service.Chain[Math.Clamp(slot.Item, 0, service.Chain.Count - 1)];

    /// <summary>
    /// Even positions lie above the bough and odd ones below. Item -1 has remainder -1, so it also
    /// counts as below.
    /// </summary>
    private float Side => slot.Item % 2 == 0 ? 1 : -1;

    /// <summary>
    /// The point where the twig meets the curved bough, using the container's own curve. For item 0
    /// the distance is 150 + 40 = 190, which gives a height of about 21.
    /// </summary>
    private Vector2 Root => new(TwigX, UISkillTreeContainer.HeightAt((slot.Item + 0.5f) * UISkillTreeContainer.CellWidth + TwigX));

    /// <summary>A bought node changes its look when the animated progress reaches it, and at once if it lies beyond a gap in the chain.</summary>
    private bool IsRipe => service.IsUnlockSkill(Entity) && (slot.Item <= container.CurrentSkill || slot.Item > service.Progress);

    /// <summary>
    /// Called by the container when its animated progress passes this node, which can be well after
    /// the purchase.
    /// </summary>
    public void Burst()
    {
        Sounds.Play("Growth/Bud");
        fruit.Punch();
        Celebration.Burst(fruit, Kit.Good);
    }

    protected override void OnRefresh()
    {
        bool isReached = service.IsLevelReached(Entity);
        fruit.SetActive(HasNode);
        milestoneLevelBgImg.SetActive(HasNode && Entity.MilestoneEnd);
        // HasNode is needed here, since an empty end cell would otherwise offer the node that
        // Entity is clamped to.
        buyButton.SetActive(HasNode && service.IsForSale(Entity));
        milestoneLevelBgImg.Show(ResourcesLoader.GetSprite(AtlasName.SkillTree, isReached ? "level_unlock" : "level_lock"));
        // Ripe wins over the level. A node that is bought but not yet passed by the animation
        // still shows the picture of an open one.
        skillBgImg.Show(ResourcesLoader.GetSprite(AtlasName.SkillTree, IsRipe ? "skill_actived" : isReached ? "skill_unlock" : "skill_lock"));
        skillIconImg.Show(ResourcesLoader.GetSprite(AtlasName.SkillTree, Entity.Stat));
        skillIconImg.IsGrey = !isReached;

        signPlace.Shift = Root;
        signPlace.Rotation = 4 * Side;
        fruitPlace.Shift = new Vector2(TwigX, Side * FruitY);
        // The item number shifts the phase, so neighbouring fruits don't swing in step; fruits of
        // a level not yet reached hang still.
        fruitPlace.Rotation = isReached ? 3 * MathF.Sin(RealTime.Now.Within(Periods.Waves) * 1.7f + slot.Item) : 0;
        buttonPlace.Shift = new Vector2(TwigX, Side * ButtonY);
    }

    protected override void Draw(Batch batch)
    {
        if (!HasNode)
            return;

        if (IsRipe)
            batch.Light(fruitPlace.Shift, 340, Color.Hex("FFD65C").WithAlpha(0.4f));
        // One picture serves both sides, turned by 180 degrees below the bough.
        batch.Centered(IsRipe ? twig : bareTwig, Root + new Vector2(0, Side * 136), degrees: Side > 0 ? 0 : 180);
    }

    /// <summary>
    /// Shared by the fruit and the price button, so a tap on the price opens the info panel and
    /// pays nothing yet.
    /// </summary>
    private void ItemOnClicked() => PanelManager.Open<UISkillTreeInfoSkillPanel>(panel => panel.Show(Entity));
}
