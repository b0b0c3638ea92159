/*
 * Keeps a weapon's beam on its muzzle and works out in each fixed step how far it reaches and whom
 * it touches. Create builds a switched-off object, SetUp shows it with only the start glow, and
 * OnFixedUpdate counts the charge down before it casts the ray. The beam deals no damage here; it
 * only publishes the result as IsBurning and Target.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The beam of a <see cref="LaserGun"/>: it charges, then burns from the muzzle to the first enemy or wall.</summary>
public sealed class LaserBeam(BeamGraphic line, SceneObject startGlow, SceneObject endGlow, SoundSource hum) : Component, IDamageDealer
{
    private readonly List<Hit> hits = [];
    private WeaponBase? weapon;
    private SceneObject? muzzle;
    private float chargeTimer;

    public Vector2 Direction { get; set; } = Vector2.UnitX;

    public bool IsBurning { get; private set; }

    /// <summary>The target that the beam touches; null for a wall or nothing.</summary>
    public ITarget? Target { get; private set; }

    public static SceneObject Create(Shades shades, string sound)
    {
        BeamGraphic line = new(shades) { Width = 0.2f, DrawLayer = DrawLayers.Shots, IsOn = false };
        SoundSource hum = new() { Clip = Sounds.Find(sound), IsLooping = true, Volume = 0.2f };
        (SceneObject start, SceneObject end) = (Glow(), Glow());
        return new SceneObject { IsActive = false, Components = [new LaserBeam(line, start, end, hum), line, hum], Children = [start, end] };

        SceneObject Glow() => new("Glow")
        {
            Components = [new SpriteGraphic("effects/p.star") { DrawLayer = DrawLayers.Shots, Order = 1, Tint = shades.Light }, new SpinningPicture(700)],
        };
    }

    public SceneObject GetTransform() => Object;

    public Vector2 GetDamagePosition() => endGlow.Position;

    /// <summary>
    /// Switch the object off between two burns: only OnDisabled clears IsBurning, and while that is
    /// still set LaserStart does not run, so the end glow hidden here would stay hidden.
    /// </summary>
    public void SetUp(WeaponBase weapon, SceneObject muzzle, float chargeTime)
    {
        (this.weapon, this.muzzle, chargeTimer) = (weapon, muzzle, chargeTime);
        Object.Teleport(muzzle.Position);
        endGlow.SetActive(false);
        startGlow.SetActive(true);
        Object.SetActive(true);
    }

    protected override void OnFixedUpdate(float step)
    {
        if (weapon == null || muzzle == null)
            return;

        Position = muzzle.Position;
        Object.Forward = Direction;
        chargeTimer -= GameTime.Delta;
        if (chargeTimer > 0)
            return;

        // Length and end glow are placed before LaserStart shows them, so the beam does not appear
        // with the length of an earlier burn.
        line.Length = Beam(weapon);
        endGlow.LocalPosition = new Vector2(line.Length, 0);
        if (!IsBurning)
            LaserStart();
    }

    protected override void OnDisabled() => (IsBurning, line.IsOn, Target) = (false, false, null);

    private void LaserStart()
    {
        IsBurning = line.IsOn = true;
        endGlow.SetActive(true);
        hum.Play();
    }

    /// <summary>Finds the target and returns the beam's length. Actors of the holder's own type do not stop the beam.</summary>
    private float Beam(WeaponBase gun)
    {
        // Relies on the hits running from near to far, since the first one that stops the beam
        // sets its length.
        Physics.RayAll(Position, Direction * gun.GetRange(), hits, gun.Mask | Layers.Ground);
        foreach (Hit hit in hits)
        {
            // A wall gives a null Target, whose null type differs from the holder's, so it stops
            // the beam too.
            Target = hit.Collider.Object.FindAbove<ITarget>();
            if (Target?.GetCharacterType() != gun.Character.GetCharacterType())
                return hit.Distance;
        }

        // Needed because the loop may have left an actor of the holder's own type in Target.
        Target = null;
        return gun.GetRange();
    }
}
