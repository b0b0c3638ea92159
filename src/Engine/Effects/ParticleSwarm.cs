/*
 * Simulates and draws the particles of one layer in a packed array. Particles drives it: each
 * frame it first advances the living particles and then emits new ones for the time that has
 * passed, so a new particle does not age in its first frame. Adding, removing and clearing also
 * update the host's shared Alive count, which must match the particles held here, since it limits
 * what other effects may emit.
 */
using System.Numerics;

namespace Engine;

/// <summary>The current particles of one layer.</summary>
internal sealed class ParticleSwarm(ParticleLayer layer)
{
    /// <summary>
    /// Only the first Count entries are alive, in no fixed order. Entries after them are leftovers
    /// that Add overwrites.
    /// </summary>
    private Particle[] particles = [];
    /// <summary>
    /// The fraction of a particle carried over to the next call. At a rate of 30 and steps of 1/60
    /// s, each call adds 0.5, so every second call emits one.
    /// </summary>
    private float due;

    public ParticleLayer Layer { get; } = layer;

    public int Count { get; private set; }

    /// <summary>Emits the particles that are due between two times since the start of the effect.</summary>
    public void Emit(Particles effect, double from, double to)
    {
        // Excluding the lower limit makes the burst happen once per play. Play passes -1 to 0,
        // which triggers a Start of 0 at once, and the next step begins at 0 and does not repeat
        // it.
        if (from < Layer.Start && to >= Layer.Start)
        {
            due = 0;

            // Shares are the middles of equal slices: four particles over 360 degrees leave at
            // -135, -45, 45 and 135 degrees from Direction.
            for (int i = 0; i < Layer.Count; i++)
                Add(effect, (i + 0.5f) / Layer.Count);
        }

        double begin = Math.Max(from, Layer.Start);
        double end = Math.Min(to, Layer.Start + Layer.Duration);

        if (Layer.Rate <= 0 || end <= begin)
            return;

        for (due += (float)(end - begin) * Layer.Rate; due >= 1; due--)
            Add(effect, effect.Dice.Value);
    }

    public void Advance(float seconds)
    {
        // In a busy fight, most effects have no particles left or got none.
        if (Count == 0)
            return;

        // Exponential decay slows particles equally at any frame rate, as two half steps multiply
        // to the same factor as a whole one.
        float drag = MathF.Exp(-Layer.Drag * seconds);

        // Runs backwards because RemoveAt fills the gap with the last particle, which has already
        // been advanced in this pass.
        for (int i = Count - 1; i >= 0; i--)
        {
            ref Particle particle = ref particles[i];
            particle.Age += seconds;

            if (particle.Age >= particle.Life)
            {
                RemoveAt(i);
                continue;
            }

            particle.Speed *= drag;
            particle.Speed.Y -= Layer.Gravity * seconds;
            particle.Place += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
        }
    }

    public void Clear()
    {
        Host.Current.Particles.Alive -= Count;
        Count = 0;
    }

    public void Draw(Batch batch, in Matrix3x2 attached, Color tint, float size)
    {
        for (int i = 0; i < Count; i++)
        {
            ref readonly Particle particle = ref particles[i];
            float age = particle.Age / particle.Life;
            float grown = particle.Size * size * Layer.Growth.At(age);

            if (grown <= 0)
                continue;

            float turn = Layer.FollowsWay ? MathF.Atan2(particle.Speed.Y, particle.Speed.X) : particle.Turn * (MathF.PI / 180);
            (float sin, float cos) = MathF.SinCos(turn);
            float wide = grown * Layer.Stretch * particle.Side;
            var matrix = new Matrix3x2(cos * wide, sin * wide, -sin * grown, cos * grown, particle.Place.X, particle.Place.Y);
            Color color = particle.Color.Times(tint);
            float opacity = Layer.Opacity.At(age);

            // Attached particles are stored relative to the object and placed here; the others
            // were already transformed to the world in Add.
            if (Layer.IsAttached)
                matrix *= attached;

            batch.Sprite(Layer.PictureAt(age, particle.Picture), matrix, opacity < 1 ? color.Faded(opacity) : color, isGlow: Layer.IsGlow);
        }
    }

    private void Add(Particles effect, float share)
    {
        ParticleBudget budget = Host.Current.Particles;

        // Emit counts a refused particle as emitted, so it is not made up for later.
        if (budget.IsFull && !Layer.IsVital)
            return;

        if (Count == particles.Length)
            Array.Resize(ref particles, Math.Max(Count * 2, Math.Max(Layer.Count, 8)));

        RandomSource dice = effect.Dice;
        float angle = Layer.Direction + (share - 0.5f) * Layer.Fan;
        (float sin, float cos) = MathF.SinCos(angle * (MathF.PI / 180));
        Vector2 area = Layer.Area + effect.Area;
        Vector2 spot = new(
            float.IsNaN(Layer.Spot.X) ? dice.Value - 0.5f : Layer.Spot.X,
            float.IsNaN(Layer.Spot.Y) ? dice.Value - 0.5f : Layer.Spot.Y);
        Vector2 place = Layer.Place + effect.AreaPlace + spot * area;
        Vector2 speed = new Vector2(cos, sin) * Layer.Speed.Pick(dice);
        Matrix3x2 matrix = Layer.IsAttached ? Matrix3x2.Identity : effect.Object.DrawMatrix;

        // When facing left, pictures are mirrored instead of rotated.
        float side = matrix.GetDeterminant() < 0 ? -1 : 1;
        // For a matrix mirrored to M11 = -1 and M12 = 0, side turns the angle from 180 into 0, so
        // the picture stays upright.
        float turn = MathF.Atan2(matrix.M12, matrix.M11 * side) * (180 / MathF.PI);

        particles[Count++] = new Particle
        {
            Place = Vector2.Transform(place, matrix),
            Speed = Vector2.TransformNormal(speed, matrix),
            Turn = (Layer.Turn.Pick(dice) + turn) * side,
            Spin = Layer.Spin.Pick(dice) * side,
            Side = side,
            Life = effect.Life ?? Layer.Life.Pick(dice),
            Size = Layer.Size.Pick(dice) * new Vector2(matrix.M21, matrix.M22).Length(),
            Picture = Layer.IsMixed ? (byte)dice.Range(0, Layer.Pictures.Length) : (byte)0,
            Color = Layer.Shade == Shade.None ? Layer.Color : effect.Shades.Of(Layer.Shade).Times(Layer.Color),
        };
        budget.Alive++;
    }

    private void RemoveAt(int index)
    {
        particles[index] = particles[--Count];
        Host.Current.Particles.Alive--;
    }

    private struct Particle
    {
        public Vector2 Place;
        public Vector2 Speed;
        public float Turn;
        public float Spin;
        public float Age;
        public float Life;
        public float Size;
        public float Side;
        public byte Picture;
        public Color Color;
    }
}
