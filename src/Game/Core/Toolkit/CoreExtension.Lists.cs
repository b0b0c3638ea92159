using System.Runtime.InteropServices;

namespace Game.Core;

public static partial class CoreExtension
{
    /// <summary>Empties every place of a list without shortening it.</summary>
    public static void CleanUp<T>(this List<T> list) => CollectionsMarshal.AsSpan(list).Clear();

    public static bool Contains<T>(this T[] array, T element) => Array.IndexOf(array, element) >= 0;

    /// <summary>One element, each with the same chance; the type's empty value when there is none.</summary>
    public static T? Random<T>(this IReadOnlyList<T> list) => list.Count == 0 ? default : Dice.Pick(list);

    /// <summary>One element that is not among those to leave out.</summary>
    public static T? Random<T>(this IReadOnlyList<T> list, ICollection<T>? except) =>
        except == null ? Random(list) : Random<T>([.. list.Where(element => !except.Contains(element))]);
}
