/*
 * Each late update picks the actor's current target, or null when the actor or the target fails a
 * check, and passes it to Mark, which moves the highlight and restarts the clock that Draw
 * animates from. SetUp must supply the actor first; until then nothing is marked.
 */
using System.Numerics;
using Game.UI;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Brackets the target that an actor aims at, and highlights it.</summary>
public sealed class AimCrossHair : Graphic
{
    private const float LockSeconds = 0.2f;

    private readonly Sprite brackets = Sprites.Get("hud/crosshair");
    private float sinceFound;

    public AimCrossHair() => (DrawLayer, Order) = (DrawLayers.Effects, -1);

    public ActorBase? Actor { get; private set; }

    /// <summary>Null while the cross-hair is hidden.</summary>
    public ITarget? Target { get; private set; }

    public override Bounds Bounds => Bounds.Around(Target?.GetMidPos() ?? Position, new Vector2(3));

    public void SetUp(ActorBase actor)
    {
        Actor = actor;
        Object.SetActive(true);
    }

    public override void Draw(Batch batch)
    {
        if (Target == null)
            return;

        // Runs from 1 to 0 in LockSeconds, so the brackets shrink, turn upright and fade in
        // together. Halfway, at 0.1 s, it is 0.125: scale about 1.26, alpha about 0.79.
        float open = 1 - Ease.OutCubic.At(MathF.Min(sinceFound / LockSeconds, 1));
        float scale = 1.1f + 1.1f * open + 0.04f * MathF.Sin(sinceFound * 7);

        Matrix3x2 matrix = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(open) * Matrix3x2.CreateTranslation(Target.GetMidTransform().DrawPosition);
        batch.Sprite(brackets, matrix, Color.White.WithAlpha(0.9f * (1 - open)));
    }

    protected override void OnLateUpdate(float delta)
    {
        sinceFound += delta;
        Mark(Actor is { IsAlive: true, IsDead: false, Sensor.CurrentTarget: { IsDead: false, CanFocusOn: true } target } ? target : null);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Without this the target would stay highlighted, since late updates stop.
        Mark(null);
    }

    private void Mark(ITarget? target)
    {
        // An unchanged target must not restart the animation.
        if (target == Target)
            return;

        Target?.HighLight(false);
        (Target, sinceFound) = (target, 0);
        target?.HighLight(true);
    }
}
