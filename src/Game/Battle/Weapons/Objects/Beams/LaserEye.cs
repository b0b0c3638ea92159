/*
 * Runs a beam in stages that the caller times: SetUp stores the values and shows the aim line,
 * ReadyLaser plays StartFb, Fire switches the beam on and Release switches it off. Between Fire
 * and Release, OnUpdate looks for colliders along the beam and passes their targets to Impact, at
 * a pace limited by BurnRate. Switching the object off ends both aim line and beam, without the
 * end sound and feedback of Release.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A fixed beam with a warning: it shows an aim line first, and hurts the targets along that line while it is on.</summary>
public class LaserEye : Component
{
    private const int MostTargets = 5;
    private const float LoopVolume = 0.5f;

    private readonly List<Collider> colliders = [];
    private Ref<AimLine> aimLine;
    private ActorBase? caster;
    private Vector2 direction;
    private float length;
    private float damage;
    /// <summary>
    /// Minus infinity lets the first check pass at once. Fire does not reset the time, so a quick
    /// second burn still waits out the interval.
    /// </summary>
    private double hitTime = double.NegativeInfinity;

    /// <summary>Hits a second while the beam is on.</summary>
    public float BurnRate { get; init; } = 2;

    public required IReadOnlyList<LineGraphic> Lines { get; init; }

    /// <summary>Shown at the eye while the beam is on.</summary>
    public SceneObject? StartPs { get; init; }

    /// <summary>Shown at the far end while the beam is on.</summary>
    public SceneObject? EndPS { get; init; }

    public Feedback? StartFb { get; init; }

    public Feedback? EndFb { get; init; }

    public string LaserStartSFX { get; init; } = "";

    public string LaserLoopSFX { get; init; } = "";

    public string LaserEndSFX { get; init; } = "";

    public bool IsActivated { get; private set; }

    public float Width { get; private set; }

    /// <summary>Where the beam ends.</summary>
    public Vector2 End => Position + direction * length;

    private ObjectSoundHandler? SoundHandler => Find<ObjectSoundHandler>();

    /// <summary>Shows the eye with an aim line along its future beam.</summary>
    /// <param name="size">The width of the beam.</param>
    public void SetUp(ActorBase caster, float size, float damage, Vector2 direction, float length)
    {
        (this.caster, Width, this.damage, this.direction, this.length) = (caster, size, damage, direction, length);
        SetActive(true);
        // Hides a line left from an earlier SetUp while aimLine still refers to it.
        HideAimLine();
        AimLine line = GameObjectSpawner.Get<AimLine>(AimLine.Address);
        line.SetUp(Object, direction, length);
        aimLine = line.Ref();
    }

    public void SetActive(bool active) => Object.SetActive(active);

    public void ReadyLaser() => StartFb?.Play();

    public void HideAimLine() => aimLine.Value?.Hide();

    public void Fire()
    {
        SoundHandler?.PlayOneShot(Sound(LaserStartSFX), 1);
        SoundHandler?.PlayLoop(Sound(LaserLoopSFX), LoopVolume);
        Show(isOn: true);
    }

    public void Release()
    {
        SoundHandler?.Stop();
        SoundHandler?.PlayOneShot(Sound(LaserEndSFX), 1);
        Show(isOn: false);
        EndFb?.Play();
    }

    protected override void OnUpdate(float delta)
    {
        if (!IsActivated || Clock.Now - hitTime < 1 / BurnRate || caster?.AttackHandler is not { } attack)
            return;

        // The limit counts colliders, with or without a target: of 7 found, 5 are looked at, and
        // if 2 of those have no target, 3 impacts follow.
        int count = Math.Min(Physics.OverlapLine(Position, End, Width, colliders, attack.TargetMask), MostTargets);
        for (int i = 0; i < count; i++)
        {
            if (colliders[i].Object.FindAbove<ITarget>() is not { } target)
                continue;

            // Set only when a target was found, so an empty beam checks again on the next update
            // and reacts to a newcomer without delay.
            hitTime = Clock.Now;
            Impact(target);
        }
    }

    protected override void OnDisabled()
    {
        HideAimLine();
        Show(isOn: false);
    }

    protected virtual void Impact(ITarget target)
    {
        // A missing caster or attack handler makes the last test null instead of true, so nobody
        // is hit.
        if (target != caster && !target.IsDead && damage != 0 && caster?.AttackHandler?.IsValid(target.GetCharacterType()) == true)
            target.GetHit(new DamageSource(caster, target as ActorBase, damage, caster) { PosHit = Position, Kind = EDamageSource.Weapon }, caster);
    }

    private static SoundClip? Sound(string name) => name == "" ? null : Sounds.Find(name);

    private void Show(bool isOn)
    {
        IsActivated = isOn;
        foreach (LineGraphic line in Lines)
        {
            line.Width = Width;
            // The points are taken once, when the beam goes on, so the eye has to stand still
            // while it burns.
            line.Set(isOn ? [Position, End] : []);
        }

        EndPS?.Teleport(End);
        EndPS?.SetActive(isOn);
        StartPs?.SetActive(isOn);
    }
}
