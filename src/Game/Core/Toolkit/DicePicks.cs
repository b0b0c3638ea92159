namespace Game.Core;

/// <summary>Random picks from lists, using the host's random source.</summary>
public static class DicePicks
{
    extension(Dice)
    {
        /// <summary>A random whole number of the range, including both ends.</summary>
        public static int Range(RangeValue range) => range.GetRandomInt();

        /// <summary>The index of a random entry by weight. Returns 0 when no weight is positive.</summary>
        public static int RandomIndexWeighted(IReadOnlyList<int> chances) => Draw(chances, static chance => chance);

        /// <inheritdoc cref="RandomIndexWeighted(IReadOnlyList{int})"/>
        public static int RandomIndexWeighted(IReadOnlyList<float> chances) => Draw(chances, static chance => chance);

        /// <summary>The index of a random item by <see cref="IWeightable.Weight"/>. Returns 0 when no weight is positive.</summary>
        public static int RandomWeighted<T>(IReadOnlyList<T> items) where T : IWeightable =>
            Draw(items, static item => item.Weight);

        public static T RandomWeighted<T>(IReadOnlyList<T> items, out int index) where T : IWeightable =>
            items[index = RandomWeighted(items)];

        /// <summary>
        /// The index of a random item by <see cref="IWeightSecondTable.Weight2"/>. Returns 0 when no weight is
        /// positive.
        /// </summary>
        public static int RandomWeighted2<T>(IReadOnlyList<T> items) where T : IWeightSecondTable =>
            Draw(items, static item => item.Weight2);

        public static T RandomWeighted2<T>(IReadOnlyList<T> items, out int index) where T : IWeightSecondTable =>
            items[index = RandomWeighted2(items)];

        /// <summary>Up to the given number of different items in random order.</summary>
        public static List<T> RandomIdentity<T>(IReadOnlyList<T> array, int max)
        {
            List<T> left = [.. array];
            List<T> drawn = [];

            while (drawn.Count < max && left.Count > 0)
            {
                int index = Dice.Range(0, left.Count);
                drawn.Add(left[index]);
                left.RemoveAt(index);
            }

            return drawn;
        }
    }

    private static int Draw<T>(IReadOnlyList<T> items, Func<T, float> weightOf)
    {
        float total = 0;

        for (int i = 0; i < items.Count; i++)
            total += Math.Max(weightOf(items[i]), 0);

        float drawn = Dice.Range(0, total);
        float sum = 0;

        for (int i = 0; i < items.Count; i++)
        {
            float weight = weightOf(items[i]);

            if (weight <= 0)
                continue;

            // A draw on the border belongs to the earlier entry.
            if (drawn <= sum + weight)
                return i;

            sum += weight;
        }

        return 0;
    }
}
