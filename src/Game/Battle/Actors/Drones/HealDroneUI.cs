/*
 * Shows a count that it reads once and then keeps up to date from cast events. HealDroneGUI calls
 * SetUp, which takes the casts left from the drone's button skill, places the panel and activates
 * it. From then on OnCastSkill recomputes the count from the event's own numbers, and OnLateUpdate
 * keeps the panel at its offset from the drone's drawn position.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Floats above the heal drone and shows its remaining casts, as a number and as a cross for each.</summary>
public sealed class HealDroneUI(SceneObject panel, TextGraphic amountText, IReadOnlyList<SceneObject> bars) : Component
{
    /// <summary>
    /// Caps the crosses but not the number: five casts would show x5 beside three crosses.
    /// </summary>
    private const int MostBars = 3;
    private const float BarSpacing = 0.3f;

    private ActorBase? drone;
    private Vector2 offset;

    public int Remaining { get; private set; }

    public static SceneObject Create()
    {
        TextGraphic text = new() { Style = TextStyle.Healing with { Size = 32 }, DrawLayer = DrawLayers.Numbers };
        SceneObject[] bars = [.. Enumerable.Range(0, MostBars).Select(Bar)];
        SceneObject panel = new("Panel") { Children = [new SceneObject("Amount") { LocalPosition = new Vector2(-0.45f, 0), Components = [text] }, .. bars] };
        return new SceneObject { Components = [new HealDroneUI(panel, text, bars)], Children = [panel] };

        static SceneObject Bar(int index) => new("Bar")
        {
            LocalPosition = new Vector2(index * BarSpacing, 0),
            LocalScale = new Vector2(0.9f),
            Components = [new SpriteGraphic("gear-looks/charge") { DrawLayer = DrawLayers.Numbers }],
        };
    }

    public void SetUp(ActorBase drone, Vector2 offset)
    {
        (this.drone, this.offset) = (drone, offset);
        // Without a button skill of this type the counter starts at x0 with no crosses.
        UpdateUI((drone.SkillEngine.GetSkill(Drone.ButtonSkill) as MultiTaskSkill)?.CastsLeft ?? 0);
        // Placed before it is activated, so that it does not appear first where it was last
        // hidden.
        Object.Teleport(drone.Position + offset);
        Object.SetActive(true);
    }

    protected override void OnEnabled() => Listen(EventKey.OnCastSkill, OnCastSkill);

    /// <summary>It is hidden with its drone, until the next stage sets it up again.</summary>
    protected override void OnLateUpdate(float delta)
    {
        if (drone is { IsEnabled: true })
            Position = drone.Object.DrawPosition + offset;
        else
            Object.SetActive(false);
    }

    private void OnCastSkill(ActorBase caster, int index, int limit, int skillId)
    {
        // Casts of other actors arrive here too, as does the drone's own automatic fire, which has
        // another skill id.
        if (caster != drone || skillId != Drone.ButtonSkill)
            return;

        // The index counts from zero: with a limit of 3 the first cast leaves 3 - 0 - 1 = 2, and
        // the third leaves 0 and shakes the panel.
        UpdateUI(limit - index - 1);
        if (Remaining == 0)
            Run(panel.Shake(this, time: 0.15f, power: 5, scale: 0.15f));
    }

    private void UpdateUI(int remainingPoint)
    {
        Remaining = remainingPoint;
        amountText.Set($"x{remainingPoint}");
        for (int i = 0; i < bars.Count; i++)
            bars[i].SetActive(i < remainingPoint);
    }
}
