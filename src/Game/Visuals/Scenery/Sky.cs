using System.Numerics;

namespace Game.Visuals;

/// <summary>The lighting of a room: the colours of its sky and of its landscape at each distance.</summary>
public sealed class Sky
{
    /// <summary>The landscape's colours, from the horizon to the darkest shade.</summary>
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

    /// <summary>The colour of the sun or moon and its rays.</summary>
    public Color Light { get; init; } = Color.Hex("FFFBE0");

    /// <summary>The position of the sun or moon at rest, relative to the centre of the view and the floor. Null for none.</summary>
    public Vector2? Sun { get; init; }

    public float SunDiameter { get; init; } = 2;

    /// <summary>Whether to show stars, and a moon instead of the sun.</summary>
    public bool IsNight { get; init; }

    /// <summary>The tint of terrain and props. Actors are not tinted, so that they stand out.</summary>
    public Color GroundLight { get; init; } = Color.White;

    /// <summary>The landscape's colour at a distance: 0 at the horizon, 4 in the darkest shade.</summary>
    public Color ToneAt(float distance)
    {
        if (distance < 0)
            return Horizon.Mixed(Light, -distance);

        int index = Math.Min((int)distance, ramp.Length - 2);
        return ramp[index].Mixed(ramp[index + 1], distance - index);
    }
}
