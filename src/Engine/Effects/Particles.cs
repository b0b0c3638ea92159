using System.Numerics;

namespace Engine;

/// <summary>
/// A short-lived sight made of particles: a flash, an explosion, dust, a glow that goes on until it is stopped. It plays
/// when it is switched on. One template serves many uses by its colours, size and area.
/// </summary>
public sealed class Particles : Graphic, IPlayable
{
    private readonly ParticleSwarm[] swarms;
    private readonly float reach;
    private float time;
    private bool isComing;

    public Particles(params ParticleLayer[] layers)
    {
        swarms = [.. layers.Select(layer => new ParticleSwarm(layer))];
        Length = layers.Length == 0 ? 0 : layers.Max(layer => layer.End);
        reach = layers.Length == 0 ? 0 : layers.Max(layer => layer.Reach);
    }

    /// <summary>Seconds until the last particle is gone; endless if it has to be stopped.</summary>
    public float Length { get; }

    public Shades Shades { get; set; } = new(Color.White);

    /// <summary>Factor of all particles' size.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Seconds that every new particle lives; null leaves that to its layer.</summary>
    public float? Life { get; set; }

    /// <summary>They come from a box that is larger by this, around a place beside the object.</summary>
    public Vector2 Area { get; set; }
    public Vector2 AreaPlace { get; set; }

    /// <summary>Belongs to the player's side, which grows paler when the screen is full.</summary>
    public bool IsOurs { get; set; }

    /// <summary>Waits for <see cref="Play"/> when it is switched on.</summary>
    public bool IsQuietAtFirst { get; init; }

    /// <summary>Switches its object off when it has ended, which gives a reusable copy back.</summary>
    public bool EndsObject { get; init; }

    /// <summary>True until its last particle is gone.</summary>
    public bool IsPlaying { get; private set; }

    public override TimeKind Time => base.Time == TimeKind.Real ? TimeKind.Real : TimeKind.Game;

    public override Bounds Bounds => BoundsOf(Bounds.Around(AreaPlace, new Vector2(reach * 2) + Area));

    internal RandomSource Dice => field ??= Host.Current.Particles.CreateDice();

    /// <summary>Restarts emission; existing particles continue.</summary>
    public float Play()
    {
        time = 0;
        isComing = IsPlaying = true;

        // What comes at once is seen in this very frame.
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
        isComing &= time < Length;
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

    private void Emit(float from, float to)
    {
        foreach (ParticleSwarm swarm in swarms)
            swarm.Emit(this, from, to);
    }
}
