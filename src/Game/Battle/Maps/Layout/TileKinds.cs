namespace Game.Battle;

/// <summary>What the tiles do to a body.</summary>
public static class TileKinds
{
    extension(ETile tile)
    {
        public bool IsSolid => tile is ETile.Ground or ETile.Block or ETile.Stump || tile.IsIce;

        public bool IsIce => tile is ETile.BrittleIce or ETile.FixedIce;

        /// <summary>Carries only a body that comes from above.</summary>
        public bool IsPlatform => tile is ETile.Ledge or ETile.Bridge or ETile.Plank;

        public bool Carries => tile.IsSolid || tile.IsPlatform;
    }
}
