/*
 * Builds the gate as a scene object and, at each fixed step, leaves the running battle once its
 * living main actor is near enough.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A gate that stands open and leads whoever steps into it back to the home screen.</summary>
public sealed class HomePortal : Component
{
    private const float Reach = 0.7f;

    public static SceneObject Create(Vector2 place)
    {
        Figure gate = Figures.Create("Portal");
        gate.DrawLayer = DrawLayers.Pickups;
        gate.Play(0, "open_idle", loops: true);
        return new SceneObject("HomePortal") { LocalPosition = place, Components = [gate, new HomePortal()] };
    }

    protected override void OnFixedUpdate(float step)
    {
        // During a scene change IsBusy is true, so a hero still standing in the gate does not call
        // Leave again.
        if (LevelStarter.Instance is { IsBusy: false, GameController: { } battle }
            && battle.GetMainActor() is { IsAlive: true, IsDead: false } hero
            && Vector2.Distance(hero.Position, Position) < Reach)
            battle.Leave();
    }
}
