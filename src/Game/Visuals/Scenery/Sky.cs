using System.Numerics;

namespace Game.Visuals;

/// <summary>The light of a room: the colours of its sky, and those that its landscape takes from far to near.</summary>
public sealed class Sky
{
    /// <summary>The landscape's colours, from the horizon to the deepest shade.</summary>
    private readonly Color[] ramp;

    /// <param name="tones">Seven colours: top and middle of the sky, horizon, far, middle, near, shade.</param>
    public Sky(string tones)
    {
        Color[] colours = [.. tones.Split(' ').Select(tone => Color.Hex(tone))];
        (Top, Middle, ramp) = (colours[0], colours[1], colours[2..]);
    }

    public Color Top { get; }

    public Color Middle { get; }

    public Color Horizon => ramp[0];

    /// <summary>The colour of sun or moon, and of their rays.</summary>
    public Color Light { get; init; } = Color.Hex("FFFBE0");

    /// <summary>Where sun or moon stands in the view at rest, from its middle and from the floor; null for neither.</summary>
    public Vector2? Sun { get; init; }

    public float SunDiameter { get; init; } = 2;

    /// <summary>Shows stars, and a moon in place of the sun.</summary>
    public bool IsNight { get; init; }

    /// <summary>Tints terrain and props. Actors keep their colours, so that they stand out.</summary>
    public Color GroundLight { get; init; } = Color.White;

    /// <summary>The landscape's colour at a distance: 0 at the horizon, 4 in the deepest shade.</summary>
    public Color ToneAt(float distance)
    {
        if (distance < 0)
            return Horizon.Mixed(Light, -distance);

        int index = Math.Min((int)distance, ramp.Length - 2);
        return ramp[index].Mixed(ramp[index + 1], distance - index);
    }
}
