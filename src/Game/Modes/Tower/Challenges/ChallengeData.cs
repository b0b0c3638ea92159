using System.Globalization;
using Game.Core;

namespace Game.Modes;

/// <summary>The challenge of one floor, parsed from a text such as "Time;45": the kind's name, then its parameters.</summary>
public sealed class ChallengeData
{
    public ChallengeData(string text, int tower = 0)
    {
        string[] fields = text.Split(';');
        IsKnownKind = Enum.GetNames<EChallenge>().Contains(fields[0]);
        Challenge = IsKnownKind ? Enum.Parse<EChallenge>(fields[0]) : EChallenge.Normal;
        ExtraParam = fields[1..];
        Tower = tower;
    }

    /// <summary>The index of the floor.</summary>
    public int Tower { get; }

    public EChallenge Challenge { get; }

    public IReadOnlyList<string> ExtraParam { get; }

    /// <summary>False if the text names no kind; it then counts as Normal.</summary>
    public bool IsKnownKind { get; }

    /// <summary>The key of a boss floor's introduction.</summary>
    public string BossId => ExtraParam.Count > 0 ? ExtraParam[0] : "";

    /// <summary>The sprite of a boss floor's face.</summary>
    public string Portrait => field ??= $"{AtlasName.Tower}/icon_boss_tower_{Tower}";

    /// <summary>The number that signs and texts show: the seconds, or how many times as strong the enemies are.</summary>
    public int ShownNumber => (Number(0) ?? 0) + (Challenge == EChallenge.Persistent ? 1 : 0);

    /// <summary>Null if the parameter is missing or no whole number.</summary>
    public int? Number(int index) =>
        index < ExtraParam.Count && int.TryParse(ExtraParam[index], CultureInfo.InvariantCulture, out int number) ? number : null;
}
