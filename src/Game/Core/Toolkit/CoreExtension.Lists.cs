using System.Runtime.InteropServices;

namespace Game.Core;

public static partial class CoreExtension
{
    /// <summary>Sets every element to its default value. The length stays the same.</summary>
    public static void CleanUp<T>(this List<T> list) => CollectionsMarshal.AsSpan(list).Clear();

    public static bool Contains<T>(this T[] array, T element) => Array.IndexOf(array, element) >= 0;

    /// <summary>A random element, or the default value when the list is empty.</summary>
    public static T? Random<T>(this IReadOnlyList<T> list) => list.Count == 0 ? default : Dice.Pick(list);

    /// <summary>A random element that is not in <paramref name="except"/>.</summary>
    public static T? Random<T>(this IReadOnlyList<T> list, ICollection<T>? except) =>
        except == null ? Random(list) : Random<T>([.. list.Where(element => !except.Contains(element))]);
}
