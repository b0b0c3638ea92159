using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Puts the numbers of a card into words, from the text "Buff_Value/" and the values of its row.</summary>
public static class CardValues
{
    /// <summary>Such as "+24% damage"; empty for cards without such a text.</summary>
    /// <param name="level">Counted from 0.</param>
    public static string Describe(BuffEntity card, int level)
    {
        string key = $"Buff_Value/{card.Type}";

        return Languages.TextsOf(Host.Current.Get<Localization>().Language).ContainsKey(key)
            && card.LevelCard.GetValueOrDefault(Math.Min(level, card.LevelMaxCard - 1)) is { } values
            ? LocalizeText.GetLocalize(key, [.. values.Modifiers.Select(static value => (object)value.Modifier.Value)])
            : "";
    }
}
