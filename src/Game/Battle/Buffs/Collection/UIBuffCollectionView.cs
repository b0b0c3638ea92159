using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>The cards of a run, in the order in which they were picked.</summary>
public sealed class UIBuffCollectionView : Plate
{
    private const int Columns = 5;

    private readonly Grid contentParent = new() { Columns = Columns, Cell = new Vector2(180, 236), Spacing = new Vector2(12, 4) };
    private readonly List<UIActivatedBuffItem> listItems = [];

    public UIBuffCollectionView() : base(Kit.Well)
    {
        Width = 1010;
        Add(new ScrollView { Anchor = Anchor.Fill, Margin = 8, Padding = new Edges(20, 4, 20, 12), Content = contentParent });
        Add(new UIEmptyState("empty/cards", "Pause/NoCards") { IsShown = () => listItems.Count == 0 });
    }

    public IReadOnlyList<UIActivatedBuffItem> Items => listItems;

    /// <summary>Replaces the list. Passives of heroes and items are left out.</summary>
    public void Show(BuffCollectionData data)
    {
        listItems.ForEach(static item => item.Destroy());
        listItems.Clear();

        foreach ((EBuff type, BuffSave save) in data.BuffEquipped)
        {
            if (!type.IsCard || DataManager.Base.Buff.Get(type) is not { } entity)
                continue;

            UIActivatedBuffItem item = new() { Name = $"{type}", Level = save.Level };
            item.SetEntity(entity);
            item.SetInfo();
            listItems.Add(contentParent.Add(item));
        }

        Height = listItems.Count > Columns ? 560 : 310;
    }
}
