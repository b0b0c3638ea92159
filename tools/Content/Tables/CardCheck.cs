using System.Text.RegularExpressions;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Content.Tables;

/// <summary>A card that can be drawn and a hero's passive need a template, and their rows need every value that their class reads.</summary>
internal static partial class CardCheck
{
    public static IEnumerable<TableProblem> Find(BuffTable cards)
    {
        IReadOnlyDictionary<string, string> texts = Languages.TextsOf(Languages.English);

        foreach (EBuff card in Enum.GetValues<EBuff>().Where(card => BuffTemplates.Create(card) != null && !cards.Has(card)))
            yield return new(cards.Files[0], 0, "", null, $"{card} has a template, but no row");

        foreach (BuffEntity card in cards.Rows)
        {
            AbstractBuff? buff = BuffTemplates.Create(card.Type);

            if (buff == null && card.Point > 0)
                yield return Problem(card, nameof(card.Point), $"it can be drawn, but there is no template {card.Type.Address}");
            else if (buff == null && !card.Type.IsCard)
                yield return Problem(card, nameof(card.Type), $"a hero casts it, but there is no template {card.Type.Address}");

            if (buff != null && card.Point > 0 && card.LevelMaxCard > 1 && card.LevelCard.GetValueOrDefault(0)?.Modifiers.Any(IsShare) == true && !texts.ContainsKey($"Buff_Value/{card.Type}"))
                yield return Problem(card, nameof(card.BaseBuff), $"players cannot see what a further level brings without the text Buff_Value/{card.Type}");

            if (texts.TryGetValue($"Buff_Value/{card.Type}", out string? numbers) && Placeholder().Matches(numbers).Any(match => int.Parse(match.Groups[1].Value) >= ValuesOf(card)))
                yield return Problem(card, nameof(card.BaseBuff), $"the text Buff_Value/{card.Type} names more numbers than the card has");

            foreach (StatKey key in buff?.MissingValues(card) ?? [])
                yield return Problem(card, nameof(card.BaseBuff), $"{buff!.GetType().Name} reads the value {key}, which is missing");
        }

        static int ValuesOf(BuffEntity card) => card.LevelCard.GetValueOrDefault(0)?.Count ?? 0;

        bool IsShare(AttributeStatModifier value) => texts.GetValueOrDefault($"Affix/Base_{value.StatKey}_{value.Modifier.Type}")?.Contains('%') == true;

        TableProblem Problem(BuffEntity card, string column, string message) => new(cards.Files[0], 0, $"{card.Type}", column, message);
    }

    [GeneratedRegex(@"\{(\d+)")]
    private static partial Regex Placeholder();
}
