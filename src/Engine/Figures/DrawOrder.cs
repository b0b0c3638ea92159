namespace Engine;

/// <summary>Merges the parts of several drawings into one order from back to front.</summary>
internal static class DrawOrder
{
    public static List<string> Of(IEnumerable<SkinPart[]> drawings)
    {
        List<string> order = [];

        foreach (SkinPart[] drawing in drawings)
        {
            string[] bones = [.. drawing.Where(part => part.Instead == null).Select(part => part.Bone)];

            for (int i = 0; i < bones.Length; i++)
            {
                if (!order.Contains(bones[i]))
                    order.Insert(PlaceOf(bones, i, order), bones[i]);
            }
        }

        return order;
    }

    // Directly in front of the part behind it in its own drawing. The backmost part goes behind the next one.
    private static int PlaceOf(string[] bones, int i, List<string> order)
    {
        if (i > 0)
            return order.IndexOf(bones[i - 1]) + 1;

        string? next = bones.FirstOrDefault(order.Contains);
        return next == null ? order.Count : order.IndexOf(next);
    }
}
