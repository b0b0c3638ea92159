/*
 * Queues the buffs that BuffHandler reports as picked and shows them one by one. The icon swells
 * above the hero over turning rays, then sinks and shrinks into the figure, where an effect
 * bursts. The field age is the clock of the card at the front: OnUpdate moves it on and removes
 * the card, and Draw only reads it.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Lets the icon of each picked card fly into the hero. Picks made between rooms wait until the hero is shown.</summary>
public sealed class CardFanfare : Graphic
{
    private const float StartDelay = 0.8f;
    private const float Seconds = 1.1f;

    private static readonly Curve Height = new((0, 2.6f), (0.2f, 3.3f), (0.7f, 3.2f), (1, 1));
    private static readonly Curve Size = new((0, 0), (0.15f, 1.25f), (0.25f, 1.1f), (0.75f, 1.1f), (1, 0.3f));

    private readonly Queue<BuffEntity> waiting = [];
    private readonly Sprite rays = Sprites.Get(Kit.Rays);
    /// <summary>
    /// Negative during the start delay, in which Draw shows nothing.
    /// </summary>
    private float age;

    public CardFanfare() => DrawLayer = DrawLayers.Numbers;

    public override Bounds Bounds => Bounds.Around(Position, new Vector2(8));

    public override void Draw(Batch batch)
    {
        // A card without an icon draws nothing, yet keeps its turn and its burst.
        if (age <= 0 || !waiting.TryPeek(out BuffEntity? card) || card.IconSprite is not { } icon)
            return;

        float done = age / Seconds;
        Matrix3x2 matrix = Matrix3x2.CreateScale(Size.At(done)) * Matrix3x2.CreateTranslation(Object.DrawPosition + new Vector2(0, Height.At(done)));

        batch.Image(rays, Matrix3x2.CreateRotation(-age) * matrix, Bounds.Around(Vector2.Zero, new Vector2(2.4f)), Color.White);
        batch.Image(icon, matrix, Bounds.Around(Vector2.Zero, Vector2.One), Color.White);
    }

    protected override void OnCreated() => Get<BuffHandler>().Picked += buff =>
    {
        // Only a pick into an empty queue waits: it ends after 0.8 + 1.1 = 1.9 s, and the cards
        // behind it follow every 1.1 s.
        if (waiting.Count == 0)
            age = -StartDelay;

        waiting.Enqueue(buff.BuffData.Entity);
    };

    protected override void OnUpdate(float delta)
    {
        if (waiting.Count == 0 || (age += delta) < Seconds)
            return;

        age = 0;
        string effect = waiting.Dequeue().Classify == EBuffClassify.Heal ? ActorBase.HealEffect : "VFX_LevelUp";
        EffectAbstract burst = GameObjectSpawner.Get<EffectAbstract>(effect);
        (burst is HealEffect ? burst.Active(Position, "") : burst.Active(Position)).SetParent(Object);
    }
}
