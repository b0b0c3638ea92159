using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One stat on a pill: its icon and a number that counts to each new value.</summary>
public class UIStatItem : Plate
{
    private const float CountSeconds = 0.5f;

    private readonly Image iconStatImg = new() { Anchor = Anchor.Left.By(0.36f, 0.5f), Size = new Vector2(76) };
    private readonly Label statTxt = new() { Style = TextStyle.Button };
    private Tween count;
    private int? lastStat;

    /// <summary>Follows a stat of the player's current hero, equipment included.</summary>
    public UIStatItem(StatKey statKey)
        : this()
    {
        PlayerContext player = Host.Current.Get<PlayerContext>();
        Follow = () => SetData(statKey, player.GetStatValue(statKey));
    }

    protected UIStatItem() : base(Kit.Pill)
    {
        Size = new Vector2(230, 60);
        statTxt.Text = () => $"{((double)Shown).AsScore()}";
        Add(iconStatImg);
        Add(Parts);
        Parts.Add(statTxt);
    }

    /// <summary>The number that is displayed now, which may still be counting.</summary>
    public int Shown { get; private set; }

    protected Row Parts { get; } = new() { Anchor = Anchor.Fill, Margin = new Edges(56, 0, 22, 2), Spacing = 12, Spread = Align.Center };

    private Action? Follow { get; }

    /// <summary>Shows the first value at once, and counts to later ones.</summary>
    public void SetData(StatKey statKey, float value)
    {
        iconStatImg.Show(ResourcesLoader.GetSprite(AtlasName.Stat, statKey));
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
        statTxt.Tint = target > Shown ? Kit.Good : Kit.Bad;
        iconStatImg.Punch();
        count = Tweens.Count(this, Shown, target, CountSeconds, value => Shown = (int)value).With(Ease.Linear)
            .Then(() => (Shown, statTxt.Tint) = (target, Color.White))
            .IfStopped(() => statTxt.Tint = Color.White);
    }
}
