using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The flame, smoke and sound of the owner's jetpack.</summary>
public sealed class JetPackEffect : BaseBuffObject
{
    /// <summary>Relative to the joint of the torso.</summary>
    private static readonly Vector2 Nozzle = new(-0.4f, -0.17f);

    private readonly Sprite flame = Sprites.Get("card-effects/jet");
    private readonly Particles smoke = CardEffects.JetSmoke();
    private readonly SoundSource roar = new() { Clip = Sounds.Find("Hero/Jetpack"), IsLooping = true, Volume = 0.8f };

    public JetPackEffect() => (DrawLayer, Order) = (DrawLayers.Hero, -1);

    public bool IsBurning { get; private set; }

    protected override void OnCreated() => Object.Add(new SceneObject("Exhaust") { LocalPosition = new Vector2(Nozzle.X, -0.5f), Components = [smoke, roar] });

    protected override void OnEnabled()
    {
        base.OnEnabled();
        IsBurning = false;
        Listen(EventKey.JetPackTriggered, Ignite);
        Listen(EventKey.JetPackReleased, Extinguish);
    }

    protected override void DrawLook(Batch batch)
    {
        if (!IsBurning || Buff.Caster.AnimationHandler?.Anim is not { } figure)
            return;

        Matrix3x2 flicker = Matrix3x2.CreateScale(1 + 0.1f * MathF.Sin(Seconds * 53), 1 + 0.2f * MathF.Sin(Seconds * 71));
        batch.Sprite(flame, flicker * Matrix3x2.CreateTranslation(Nozzle) * figure.PlaceOf("torso").Matrix);
    }

    private void Ignite(ActorBase pilot)
    {
        if (pilot != Buff.Caster)
            return;

        IsBurning = true;
        smoke.Play();
        roar.Play();
    }

    private void Extinguish()
    {
        IsBurning = false;
        smoke.Stop();
        roar.Stop();
    }
}
