using System.Numerics;
using Engine;
using Game.Core;

namespace Game.Visuals;

/// <summary>Dust under a running actor each time a foot comes down. Heavy actors also shake the view.</summary>
public sealed class StepDust : Component
{
    /// <summary>1 for a hero, 3 for a boss.</summary>
    public float Size { get; init; } = 1;

    /// <summary>The strength of the shake in world units.</summary>
    public float Shake { get; init; }

    protected override void OnCreated() => Get<Figure>().EventRaised += (_, name) =>
    {
        if (name != "step")
            return;

        EffectAbstract dust = GameObjectSpawner.Get<EffectAbstract>("VFX_Step");
        dust.Object.FacesLeft = Object.FacesLeft;
        dust.Active(Position - Forward * 0.25f * Size, Size);

        if (Shake > 0 && Get<Figure>().IsVisible)
            Camera.Main.Shake(Shake, 0.2f);
    };
}
