namespace Content.Art;

/// <summary>
/// Finds free space on a page. It keeps all maximal free rectangles, which may overlap, and takes the one that fits
/// most closely.
/// </summary>
internal sealed class Packer(int width, int height)
{
    private readonly List<Room> rooms = [new(0, 0, width, height)];

    /// <summary>The number of rows in use.</summary>
    public int Height { get; private set; }

    public bool TryPlace(int wide, int high, out int x, out int y)
    {
        Room best = default;
        (int, int) bestRest = (int.MaxValue, int.MaxValue);

        foreach (Room room in rooms)
        {
            int beside = room.Width - wide;
            int below = room.Height - high;

            if (beside < 0 || below < 0)
                continue;

            (int, int) rest = (Math.Min(beside, below), Math.Max(beside, below));

            if (rest.CompareTo(bestRest) < 0)
                (best, bestRest) = (room, rest);
        }

        (x, y) = (best.X, best.Y);

        if (best.Width == 0)
            return false;

        Take(new Room(x, y, wide, high));
        Height = Math.Max(Height, y + high);
        return true;
    }

    private void Take(Room taken)
    {
        Room[] cut = [.. rooms.Where(room => room.Overlaps(taken))];
        rooms.RemoveAll(room => room.Overlaps(taken));

        foreach (Room rest in cut.SelectMany(room => room.Without(taken)))
        {
            if (rooms.Any(room => room.Contains(rest)))
                continue;

            rooms.RemoveAll(rest.Contains);
            rooms.Add(rest);
        }
    }

    private readonly record struct Room(int X, int Y, int Width, int Height)
    {
        private int Right => X + Width;
        private int Bottom => Y + Height;

        public bool Overlaps(Room other) => X < other.Right && other.X < Right && Y < other.Bottom && other.Y < Bottom;

        public bool Contains(Room other) =>
            X <= other.X && Y <= other.Y && Right >= other.Right && Bottom >= other.Bottom;

        public IEnumerable<Room> Without(Room taken)
        {
            if (taken.X > X)
                yield return this with { Width = taken.X - X };

            if (taken.Right < Right)
                yield return this with { X = taken.Right, Width = Right - taken.Right };

            if (taken.Y > Y)
                yield return this with { Height = taken.Y - Y };

            if (taken.Bottom < Bottom)
                yield return this with { Y = taken.Bottom, Height = Bottom - taken.Bottom };
        }
    }
}
