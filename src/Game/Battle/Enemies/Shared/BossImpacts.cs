using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Gives a boss its weight: dust and a shaking view at its landings and blows, and an explosion at the end of its death.</summary>
/// <param name="blowClip">The animation whose attack event strikes the ground.</param>
/// <param name="points">The bones or points of the figure that strike it.</param>
public sealed class BossImpacts(string blowClip, params string[] points) : Component
{
    private const string GroundEffect = "VFX_ImpactGround";

    private ActorBase Boss => field ??= Object.FindAbove<ActorBase>()!;

    protected override void OnEnabled()
    {
        Figure figure = Boss.Object.FindBelow<Figure>(withInactive: true)!;

        figure.EventRaised += OnEvent;
        Undo(() => figure.EventRaised -= OnEvent);
    }

    private static void Show(string effect, Vector2 position, float size = 1) => GameObjectSpawner.Get<EffectAbstract>(effect).Active(position, size);

    private void OnEvent(ClipEntry entry, string name)
    {
        switch (name)
        {
            case StepAnimation.ATTACK_TRACKING when entry.Name == blowClip:
                foreach (ShotPoint point in points)
                    Show(GroundEffect, point.On(Boss) with { Y = Boss.Position.Y });

                Quake(0.3f);
                break;
            case "land":
                Show(GroundEffect, Boss.Position, 1.5f);
                Quake(0.25f);
                break;
            case "step":
                Show("VFX_SmokeJumpTouchGround", Boss.Position);
                Camera.Main.Shake(0.04f, 0.12f);
                break;
            case "burst":
                Show("VFX_Boss_3_1_Death", Boss.GetMidPos());
                Camera.Main.Shake(0.4f, 0.5f);
                break;
        }
    }

    private void Quake(float strength)
    {
        Boss.PlaySound("Boss/Slam");
        Camera.Main.Shake(strength, 0.35f);
    }
}
