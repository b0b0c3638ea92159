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

    /// <summary>Whether it gives way to the hero alone.</summary>
    public bool IsForHero { get; init; }

    public bool IsFaint => Effect.Alpha < 0.5f;

    protected override void OnUpdate(float delta) => Effect.Alpha = Math.Clamp(Effect.Alpha + (HidesAnybody() ? -Pace : Pace) * delta, Faint, 1);

    private bool HidesAnybody()
    {
        if (GameController.Instance is not { } battle)
            return false;
        if (Hides(battle.GetMainActor()))
            return true;

        if (IsForHero || battle.GetEnemySpawnHandler() is not { Enemies: var enemies })
            return false;

        for (int i = 0; i < enemies.Count; i++)
        {
            if (Hides(enemies[i]))
                return true;
        }

        return false;
    }

    private bool Hides(ActorBase? actor) =>
        actor is { IsAlive: true, IsDead: false, IsActivated: true } && (Hides(actor.GetMidPos()) || (actor.HealthBarPlace is { } health && Hides(health.Position)));

    private bool Hides(Vector2 place) => RectTransform.IsUnder(Screens.Current.FromWindow(Camera.Main.ToWindow(place)), Beside);
}
