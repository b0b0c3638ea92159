using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One stat on a pill: its icon and a number that counts to each new value.</summary>
public class UIStatItem : Plate
{
    private const float CountSeconds = 0.5f;

    private readonly Image icon = new() { Anchor = Anchor.Left.By(0.36f, 0.5f), Size = new Vector2(76) };
    private readonly Label number = new() { Style = TextStyle.Button };
    private Tween count;
    private int? lastStat;

    /// <summary>Follows a stat of the player's current hero, equipment included.</summary>
    public UIStatItem(StatKey statKey)
        : this()
    {
        PlayerContext player = Host.Current.Get<PlayerContext>();
        Follow = () => SetData(statKey, player.PlayerData.Stats.GetValue(statKey));
    }

    protected UIStatItem() : base(Kit.Pill)
    {
        Size = new Vector2(230, 60);
        number.Text = () => $"{((double)Shown).AsScore()}";
        Add(icon);
        Add(Parts);
        Parts.Add(number);
    }

    /// <summary>The number that is displayed now, which may still be counting.</summary>
    public int Shown { get; private set; }

    protected Row Parts { get; } = new() { Anchor = Anchor.Fill, Margin = new Edges(56, 0, 22, 2), Spacing = 12, Spread = Align.Center };

    private Action? Follow { get; }

    /// <summary>Shows the first value at once, and counts to later ones.</summary>
    public void SetData(StatKey statKey, float value)
    {
        icon.Show(ResourcesLoader.GetSprite(AtlasName.Stat, statKey));
        int target = value.ToInt();
        if (lastStat == target)
            return;

        count.Stop();
        if (lastStat == null || !IsActiveInScene)
            Shown = target;
        else
            CountTo(target);
        lastStat = target;
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        Follow?.Invoke();
    }

    protected override void OnDisabled() => Shown = lastStat ?? 0;

    private void CountTo(int target)
    {
        number.Tint = target > Shown ? Kit.Good : Kit.Bad;
        icon.Punch();
        count = Tweens.Count(this, Shown, target, CountSeconds, value => Shown = (int)value).With(Ease.Linear)
            .Then(() => (Shown, number.Tint) = (target, Color.White))
            .IfStopped(() => number.Tint = Color.White);
    }
}
