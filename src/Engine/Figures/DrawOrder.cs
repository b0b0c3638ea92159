namespace Engine;

/// <summary>Brings the parts of several drawings into one order from back to front.</summary>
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

    // Right in front of what lies behind it in its own drawing; the lowest one behind what follows.
    private static int PlaceOf(string[] bones, int i, List<string> order)
    {
        if (i > 0)
            return order.IndexOf(bones[i - 1]) + 1;

        string? next = bones.FirstOrDefault(order.Contains);
        return next == null ? order.Count : order.IndexOf(next);
    }
}
