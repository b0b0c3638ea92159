/*
 * Shows hearts that fly in an arc to the owner. Launch notes a start point and time, and the
 * drawing works out each heart's place from its age alone.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Hearts that fly from killed enemies to the owner.</summary>
public sealed class StolenLife : BaseBuffObject
{
    private const float FlightSeconds = 0.55f;
    private const float ArcHeight = 1.6f;

    private readonly List<(Vector2 From, double Start)> flights = [];
    private readonly Sprite heart = Sprites.Get("pickups/health");

    public StolenLife() => DrawLayer = DrawLayers.Effects;

    public void Launch(Vector2 from)
    {
        // Old flights are cleared only here, so DrawLook has to skip those that are over.
        flights.RemoveAll(static flight => GameTime.Now - flight.Start > FlightSeconds);
        flights.Add((from, GameTime.Now));
    }

    protected override void DrawLook(Batch batch)
    {
        foreach ((Vector2 from, double start) in flights)
        {
            float done = (float)(GameTime.Now - start) / FlightSeconds;

            if (done >= 1)
                continue;

            float arc = MathF.Sin(done * MathF.PI);
            // Middle is read at each drawing, so hearts follow a moving owner.
            Vector2 place = Vector2.Lerp(from, Middle, Ease.InSine.At(done)) + new Vector2(0, arc * ArcHeight);
            batch.Sprite(heart, Placed(place, 0.4f + 0.4f * arc));
        }
    }
}
