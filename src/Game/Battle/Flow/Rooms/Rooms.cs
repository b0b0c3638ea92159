using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Helpers for all controllers that move the hero from room to room.</summary>
public static class Rooms
{
    /// <summary>Long enough for the fade to end, so that the player sees the room before anything moves.</summary>
    private const float StartDelay = 0.5f;

    private const float SecondsInTheDark = 0.05f;

    /// <summary>The components beside a controller that build, start and show its rooms.</summary>
    public static Component[] CreateParts(EnemySpawnHandler? spawner = null) =>
    [
        new DungeonLevelBuilder(),
        spawner ?? new EnemySpawnHandler(),
        new Feedback { Name = "Start", Steps = [new RestStep(StartDelay), new FxMessengerEvent(EventKey.StageStart)] },
        new CameraController(),
        new HealthBarHandler(),
        new DamageNumberHandler(),
        new EffectHandler(),
    ];

    /// <summary>Places the hero at the start of a room, facing the portal, and points the camera at the hero.</summary>
    public static void PlaceHero(Character hero, Map map)
    {
        hero.SetPosition(map.PlayerSpawnPoint.Position);
        hero.GetBody().Velocity = Vector2.Zero;
        hero.SetActive(true);
        hero.SetLookDirection(0, 0);
        TurnTo(hero, map.PortalPoint.Position.X - hero.Position.X);
        hero.AnimationHandler?.SetIdle();

        CameraController camera = CameraController.Instance!;
        camera.ResetCameraSize();
        camera.Boundary = map.ViewBoundary;
        camera.Follow(hero.GetMidTransform());
        camera.Jump();
    }

    /// <summary>Without an enemy in sight, the hero looks where it last ran, so that has to change too.</summary>
    private static void TurnTo(Character hero, float direction)
    {
        hero.SetFacing(direction);
        hero.MoveHandler?.LastMove = new Vector2(MathF.Sign(direction), 0);
    }

    /// <summary>Stops the hero, who has entered the portal.</summary>
    public static void FollowIntoPortal(Character hero, Portal? portal)
    {
        CameraController.Instance?.Follow(portal?.Object, useThreshold: false);
        HealthBarHandler.Instance?.Get(hero)?.SetActive(false);
        hero.IsVulnerable = false;
        hero.BehaviourHandler?.StopBehaviours();
        hero.AttackHandler?.Stop();
    }

    /// <summary>Fades to black while the rooms change. The screen fades in again even if the change throws.</summary>
    public static async Task ChangeInTheDark(Owner owner, Func<Task> change)
    {
        TransitionController transition = TransitionController.Instance;
        try
        {
            Task covered = transition.Trigger(Color.Black);
            await owner.Until(() => covered.IsCompleted);
            await owner.Wait(SecondsInTheDark);
            await change();
        }
        finally
        {
            if (!Host.Current.IsQuitting)
                owner.Run(transition.Release());
        }
    }
}
