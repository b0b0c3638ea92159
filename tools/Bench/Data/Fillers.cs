using Game.Data;

namespace Bench.Data;

/// <summary>
/// Stand for the tables and sections of features that are still to come. Each has another tag, so that each is a class of
/// its own; their code is compiled ahead, as that of the real ones will be.
/// </summary>
internal static class Fillers
{
    private static readonly Type[] parts = [typeof(byte), typeof(short), typeof(int), typeof(long), typeof(float), typeof(double), typeof(char)];

    public static IEnumerable<Type> Tags =>
        from first in parts from second in parts select typeof(Tuple<,>).MakeGenericType(first, second);

    /// <summary>Calls a generic method such as <c>Add</c> for so many classes.</summary>
    public static void Add(object owner, Type filler, int count)
    {
        foreach (Type tag in Tags.Take(count))
            owner.GetType().GetMethod("Add")!.MakeGenericMethod(filler.MakeGenericType(tag)).Invoke(owner, null);
    }

    public static string NameOf(Type tag) => string.Concat(tag.GetGenericArguments().Select(part => part.Name));
}

internal sealed class FillerTable<TTag> : DataTable<string, FillerRow<TTag>>
{
    public override IReadOnlyList<string> Files => ["Filler"];
}

internal sealed class FillerRow<TTag>
{
    public string Id { get; init; } = "";
    public EResource Resource { get; init; }
    public int Amount { get; init; }
    public float Weight { get; init; }
    public string Icon { get; init; } = "";
    public List<LootParams> Reward { get; init; } = [];
}

internal sealed class FillerSave<TTag>() : BaseDatasave("Filler" + Fillers.NameOf(typeof(TTag)))
{
    public Dictionary<string, FillerRecord<TTag>> Records { get; set; } =
        Enumerable.Range(0, 30).ToDictionary(number => $"record {number}", number => new FillerRecord<TTag> { Level = number });

    public DateTime NextTime { get; set; }
}

internal sealed class FillerRecord<TTag>
{
    public int Level { get; set; }
    public bool IsClaimed { get; set; }
    public List<int> Steps { get; set; } = [1, 2, 3];
}
