using System.Numerics;

namespace Engine;

/// <summary>
/// A particle effect, such as a flash, an explosion, dust or a continuous glow. It plays when it is enabled.
/// Colours, size and area can be changed, so that one template has many uses.
/// </summary>
public sealed class Particles : Graphic, IPlayable
{
    private readonly ParticleSwarm[] swarms;
    private readonly float reach;
    private readonly float lastStart;
    private double time;
    private bool isComing;

    public Particles(params ParticleLayer[] layers)
    {
        swarms = [.. layers.Select(layer => new ParticleSwarm(layer))];
        Length = layers.Length == 0 ? 0 : layers.Max(layer => layer.End);
        lastStart = layers.Length == 0 ? 0 : layers.Max(layer => layer.LastStart);
        reach = layers.Length == 0 ? 0 : layers.Max(layer => layer.Reach);
    }

    /// <summary>The seconds until the last particle disappears. Infinite for an effect that has to be stopped.</summary>
    public float Length { get; }

    /// <summary>The names of the sprites that its particles show.</summary>
    public IEnumerable<string> Pictures => swarms.SelectMany(static swarm => swarm.Layer.Pictures);

    public Shades Shades { get; set; } = new(Color.White);

    /// <summary>Multiplies the size of all particles.</summary>
    public float Size { get; set; } = 1;

    /// <summary>The life of new particles in seconds. Null uses the value of each layer.</summary>
    public float? Life { get; set; }

    /// <summary>Increases the box in which particles appear, around a position relative to the object.</summary>
    public Vector2 Area { get; set; }
    public Vector2 AreaPlace { get; set; }

    /// <summary>Whether the effect belongs to the player's side, which has fewer particles in busy fights.</summary>
    public bool IsOurs { get; set; }

    /// <summary>Whether to wait for <see cref="Play"/> after being enabled.</summary>
    public bool IsQuietAtFirst { get; init; }

    /// <summary>Whether to deactivate the object at the end, which returns a pooled copy.</summary>
    public bool EndsObject { get; init; }

    /// <summary>True until the last particle has disappeared.</summary>
    public bool IsPlaying { get; private set; }

    public override TimeKind Time => base.Time == TimeKind.Real ? TimeKind.Real : TimeKind.Game;

    public override Bounds Bounds => BoundsOf(Bounds.Around(AreaPlace, new Vector2(reach * 2) + Area));

    internal RandomSource Dice => field ??= Host.Current.Particles.CreateDice();

    /// <summary>Restarts emission; existing particles continue.</summary>
    public float Play()
    {
        time = 0;
        isComing = IsPlaying = true;

        // Particles that are emitted at once are visible in this frame.
        Emit(-1, 0);
        return float.IsFinite(Length) ? Length : 0;
    }

    /// <summary>Stops emitting; existing particles continue.</summary>
    public void Stop() => isComing = false;

    /// <summary>Removes all particles at once.</summary>
    public void Clear()
    {
        isComing = IsPlaying = false;

        foreach (ParticleSwarm swarm in swarms)
            swarm.Clear();
    }

    public override void Draw(Batch batch)
    {
        Matrix3x2 matrix = Object.DrawMatrix;
        Color tint = IsOurs ? Tint.Faded(Host.Current.Particles.OpacityOfOurs) : Tint;

        foreach (ParticleSwarm swarm in swarms)
            swarm.Draw(batch, matrix, tint, Size);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        if (!IsQuietAtFirst)
            Play();
    }

    protected override void OnDisabled()
    {
        Clear();
        base.OnDisabled();
    }

    protected override void OnAnimate(float delta)
    {
        if (!IsPlaying)
            return;

        foreach (ParticleSwarm swarm in swarms)
            swarm.Advance(delta);

        if (isComing)
            Emit(time, time + delta);

        time += delta;
        isComing &= time < lastStart;
        IsPlaying = isComing || HasParticles();

        if (!IsPlaying && EndsObject)
            Object.SetActive(false);
    }

    private bool HasParticles()
    {
        foreach (ParticleSwarm swarm in swarms)
        {
            if (swarm.Count > 0)
                return true;
        }

        return false;
    }

    private void Emit(double from, double to)
    {
        if (!Host.Current.Options.HasViewers)
            return;

        foreach (ParticleSwarm swarm in swarms)
            swarm.Emit(this, from, to);
    }
}
