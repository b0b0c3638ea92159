using System.Numerics;

namespace Game.Meta;

/// <summary>Shorthands for widgets that draw their own pictures.</summary>
internal static class BatchPictures
{
    extension(Batch batch)
    {
        /// <summary>Draws a picture at its own size around a point, turned counter-clockwise by degrees.</summary>
        public void Centered(Sprite sprite, Vector2 centre, Color? tint = null, float scale = 1, float degrees = 0) => batch.Image(
            sprite,
            Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), centre),
            Bounds.Around(centre, sprite.BoxSize * scale),
            tint ?? Color.White);

        /// <summary>Repeats a picture over an area. One copy has its lower left corner at the origin.</summary>
        public void Tiled(Sprite sprite, Bounds area, Vector2 origin)
        {
            Vector2 size = sprite.BoxSize;
            Vector2 first = origin + Vector2.Round((area.Min - origin) / size, MidpointRounding.ToNegativeInfinity) * size;
            using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, area);
            for (float y = first.Y; y < area.Top; y += size.Y)
            {
                for (float x = first.X; x < area.Right; x += size.X)
                    batch.Image(sprite, Matrix3x2.Identity, new Bounds(new Vector2(x, y), new Vector2(x, y) + size).GrownBy(0.5f), Color.White);
            }
        }

        /// <summary>Adds a soft round light.</summary>
        public void Light(Vector2 centre, float diameter, Color color) =>
            batch.Ellipse(Matrix3x2.Identity, Bounds.Around(centre, new Vector2(diameter)), color, color.WithAlpha(0), isGlow: true);
    }
}
