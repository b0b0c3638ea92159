using System.Globalization;
using System.Numerics;
using System.Text;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Battle;

/// <summary>A hero's stats in rows, and in columns where they come from: his kind, his levels, his milestones, what he wears.</summary>
public sealed class RangeSheet : Column
{
    private const float NameWidth = 210;
    private const float ColumnWidth = 132;

    private static readonly TextStyle Head = TextStyle.Small with { Size = 22 };
    private static readonly TextStyle Cell = TextStyle.Number with { Size = 24 };

    private static readonly StatKey[] Shown =
    [
        StatKey.Hp, StatKey.Dmg, StatKey.CritRate, StatKey.CritDmg, StatKey.SpeedMove, StatKey.JumpForce, StatKey.JumpCount,
        StatKey.ReduceDmg, StatKey.DodgeRate, StatKey.DmgIncreaseBoss,
    ];

    private static readonly StatKey[] Shares = [StatKey.CritRate, StatKey.ReduceDmg, StatKey.DodgeRate, StatKey.DmgIncreaseBoss];

    private static readonly string[] Milestones = [EStatSource.HeroLevelModifier, EStatSource.HeroModifierAll];

    private readonly Func<ActorBase?> actor;

    public RangeSheet(Func<ActorBase?> actor)
    {
        this.actor = actor;
        Spacing = 6;
        Add(Line(Heading("Range/Stat", NameWidth), Heading("Range/Base"), Heading("Range/Levels"), Heading("Range/Milestones"), Heading("Range/Worn"), Heading("Range/Total")));
        foreach (StatKey key in Shown)
            Add(Line(
                new Label { Key = $"Stat/{key}", Style = Cell, Width = NameWidth, TextAlign = new Vector2(0, 0.5f) },
                Number(() => Text(key, Stat(key)?.BaseValue ?? 0)),
                Number(() => Changes(key, source => source is EStatSource.Hero)),
                Number(() => Changes(key, source => Milestones.Contains(source))),
                Number(() => Changes(key, source => source is not string)),
                Number(() => Text(key, Stat(key)?.Value ?? 0), Kit.Good)));
        Add(Line(
            new Label { Key = "Range/Shot", Style = Cell, Width = NameWidth, TextAlign = new Vector2(0, 0.5f) },
            Number(() => ""),
            Number(() => ""),
            Number(() => ""),
            Number(() => Gun is { } gun ? $"{Text(gun.GetFireRate())}/s x" : ""),
            Number(() => Gun is { } gun ? Text(gun.GetDamage()) : "", Kit.Good)));
    }

    private WeaponBase? Gun => actor()?.WeaponHandler?.CurrentWeapon;

    private static Row Line(params Widget[] cells) => new() { Children = [.. cells] };

    private static Label Heading(string key, float width = ColumnWidth) =>
        new() { Key = key, Style = Head, Width = width, TextAlign = new Vector2(width == ColumnWidth ? 1 : 0, 0.5f) };

    private static Label Number(Func<string> text, Color? tint = null) =>
        new() { Text = () => text(), Style = Cell, Width = ColumnWidth, Tint = tint ?? Color.White, TextAlign = new Vector2(1, 0.5f) };

    private static string Text(float value) => value.ToString("0.##", CultureInfo.InvariantCulture);

    private static string Text(StatKey key, float value) => Shares.Contains(key) ? $"{Text(value * 100)}%" : Text(value);

    private Stat? Stat(StatKey key) => actor()?.Stats.GetStat(key);

    private string Changes(StatKey key, Func<object?, bool> belongs)
    {
        StringBuilder text = new();
        foreach (StatModifier modifier in Stat(key)?.AttributeModifiers ?? [])
        {
            if (!belongs(modifier.Source) || modifier.Value == 0)
                continue;

            bool isShare = modifier.Type is EStatMod.PercentAdd or EStatMod.PercentMul || Shares.Contains(key);
            text.Append(modifier.Value > 0 ? " +" : " ").Append(Text(isShare ? modifier.Value * 100 : modifier.Value)).Append(isShare ? "%" : "");
        }

        return text.ToString().TrimStart();
    }
}
