using System.Numerics;

namespace Game.Battle;

/// <summary>The exit of a room. An open portal takes the controls, pulls the hero in and reports the end of the stage.</summary>
public sealed class Portal : RoomExit, ITriggerListener
{
    private const float PullSeconds = 0.4f;
    private const float SmallestSize = 0.15f;

    /// <summary>The point at which the hero disappears, relative to the portal's foot.</summary>
    private static readonly Vector2 Eye = new(0, 1);

    private bool isEntered;

    /// <summary>Whether the stage ends with a card choice.</summary>
    public required bool BuffPortal { get; init; }

    /// <summary>The opening feedback. The portal pulls the hero in when it has ended.</summary>
    public required Feedback ActiveFb { get; init; }

    public required Feedback TriggerFb { get; init; }

    /// <summary>Sends <c>PlayerTeleported</c>.</summary>
    public required Feedback TeleportFb { get; init; }

    protected override float OpenDelay => 1.5f;

    public void OnTriggerStay(Collider other)
    {
        if (!IsOpen || isEntered || ActiveFb.IsPlaying)
            return;

        if (other.Find<ActorBase>() is { IsDead: false } actor && actor == GameController.Instance?.GetMainActor())
            Run(Take(actor));
    }

    protected override void Open() => ActiveFb.Play();

    private async Task Take(ActorBase hero)
    {
        isEntered = true;
        using (hero.Locks.Controls.Hold())
        {
            TriggerFb.Play();
            Messenger.Broadcast(EventKey.TriggerPortal);
            await PullIn(hero);
        }

        await Until(() => !TeleportFb.IsPlaying);
        Messenger.Broadcast(EventKey.StageFinish, BuffPortal);
    }

    private async Task PullIn(ActorBase hero)
    {
        SceneObject body = hero.GetTransform();
        Vector2 size = body.LocalScale;
        using IDisposable movement = hero.Locks.Movement.Hold();
        using IDisposable physics = hero.Locks.Body.Hold();

        hero.AnimationHandler?.SetJump(0);
        body.MoveTo(Position + Eye, PullSeconds);
        await Until(body.ScaleTo(size * SmallestSize, PullSeconds).With(Ease.InBack));
        TeleportFb.Play();
        body.LocalScale = size;
    }
}
