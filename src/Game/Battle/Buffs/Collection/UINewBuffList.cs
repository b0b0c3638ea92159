using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>The cards that open with a world, in a row. A click on one shows what it does.</summary>
public sealed class UINewBuffList : Plate
{
    private readonly Row row = new() { Spacing = 8, Padding = new Edges(24, 8, 24, 20) };
    private readonly List<UIActivatedBuffItem> items = [];

    public UINewBuffList() : base(Kit.Well) => Add(row);

    public IReadOnlyList<UIActivatedBuffItem> Items => items;

    public void Show(int dungeon)
    {
        items.ForEach(static item => item.Destroy());
        items.Clear();

        foreach (BuffEntity card in DataManager.Base.Buff.BuffUnlockAtDungeon(dungeon))
        {
            UIActivatedBuffItem item = new() { Name = $"{card.Type}" };
            item.SetEntity(card);
            item.SetInfo();
            items.Add(row.Add(item));
        }
    }
}
