/*
 * Turns keys and pointer into the hero's movement, aim, shots and clips, once per fixed step.
 * Walking sets the facing first, then Shoot may override it, and Show picks the clip last from the
 * resulting motion. Body and Figure are looked up on first use and must be on the same object.
 */
using System.Numerics;
using Engine;

namespace Viewer;

/// <summary>Steers the hero with keys and pointer and plays the clips that fit.</summary>
internal sealed class RoomHero : Component
{
    private const float Speed = 5.5f;
    private const float Jump = 13.5f;
    private const float ShotPause = 0.12f;

    /// <summary>
    /// Also grows while the pointer is up, so after a break of 0.12 the next press fires at once.
    /// </summary>
    private float sinceShot;
    private string clip = "";

    private Body Body => field ??= Get<Body>();
    private Figure Figure => field ??= Get<Figure>();

    protected override void OnFixedUpdate(float step)
    {
        // Opposite keys held together cancel out to 0, which stops the hero and leaves the facing
        // alone.
        float direction = (IsHeld(Key.D, Key.Right) ? 1 : 0) - (IsHeld(Key.A, Key.Left) ? 1 : 0);
        Body.Velocity = Body.Velocity with { X = direction * Speed };

        if (direction != 0)
            Object.FacesLeft = direction < 0;

        if (Body.Ground is { } ground)
        {
            if (Input.WasPressed(Key.Space) || Input.WasPressed(Key.W) || Input.WasPressed(Key.Up))
                Body.Velocity = Body.Velocity with { Y = Jump };
            else if (ground.IsOneWay && IsHeld(Key.S, Key.Down))
                Physics.Ignore(Get<BoxCollider>(), ground, 0.4f);
        }

        Shoot(step);
        Show(!Body.IsGrounded ? Body.Velocity.Y > 0 ? "jump/up" : "jump/down" : direction != 0 ? "run/fight" : "idle/fight");
    }

    private void Shoot(float step)
    {
        sinceShot += step;
        Pointer pointer = Input.Pointers[0];
        Vector2 target = Camera.Main.FromWindow(pointer.At);

        if (!pointer.IsDown)
        {
            Figure.AimAngle = null;
            return;
        }

        // Replaces the facing set by walking, so the hero can run backwards while shooting.
        Object.FacesLeft = target.X < Position.X;
        Figure.AimAt(target);

        if (sinceShot < ShotPause)
            return;

        sinceShot = 0;
        BonePlace muzzle = Figure.PlaceOf("muzzle");
        RoomShot.Fire(muzzle.Position, Vector2.Normalize(target - muzzle.Position));
        Camera.Main.Shake(0.04f, 0.1f);
    }

    private void Show(string wanted)
    {
        // Without this check the clip would be played anew on every fixed step.
        if (clip == wanted)
            return;

        clip = wanted;
        Figure.Play(0, wanted, loops: true);
    }

    private static bool IsHeld(Key one, Key other) => Input.IsHeld(one) || Input.IsHeld(other);
}
