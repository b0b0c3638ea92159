using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>Fades a part of the display while the hero or an enemy is behind it.</summary>
public sealed class SeeThrough : UIEntityBehaviour
{
    private const float Faint = 0.3f;

    /// <summary>How much of its opacity the part loses or gains in a second.</summary>
    private const float Pace = 4;

    /// <summary>In design pixels: half the width of a small enemy.</summary>
    private const float Beside = 50;

    /// <summary>Seconds between two looks at all enemies.</summary>
    private const float LookInterval = 0.1f;

    private float untilLook;
    private bool hidesAnybody;

    /// <summary>Whether it gives way to the hero alone.</summary>
    public bool IsForHero { get; init; }

    public bool IsFaint => Effect.Alpha < 0.5f;

    /// <summary>The part of the world behind it.</summary>
    private Bounds Covered
    {
        get
        {
            Bounds part = RectTransform.Area.GrownBy(Beside);
            return new Bounds(ToWorld(part.Min), ToWorld(part.Max));
        }
    }

    protected override void OnUpdate(float delta)
    {
        untilLook -= delta;
        if (untilLook <= 0)
            (untilLook, hidesAnybody) = (LookInterval, HidesAnybody());

        Effect.Alpha = Math.Clamp(Effect.Alpha + (hidesAnybody ? -Pace : Pace) * delta, Faint, 1);
    }

    private bool HidesAnybody()
    {
        if (GameController.Instance is not { } battle)
            return false;

        Bounds covered = Covered;
        if (IsIn(covered, battle.GetMainActor()))
            return true;

        if (IsForHero || battle.GetEnemySpawnHandler() is not { Enemies: var enemies })
            return false;

        for (int i = 0; i < enemies.Count; i++)
        {
            if (IsIn(covered, enemies[i]))
                return true;
        }

        return false;
    }

    private static bool IsIn(Bounds area, ActorBase? actor) =>
        actor is { IsAlive: true, IsDead: false, IsActivated: true } && (area.Contains(actor.GetMidPos()) || (actor.HealthBarPlace is { } health && area.Contains(health.Position)));

    private Vector2 ToWorld(Vector2 corner) => Screens.Current.ToWorld(RectTransform.ToScreen(corner));
}
