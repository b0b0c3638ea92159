/*
 * Moves a temporary picture of the tool over the blocks and throws particles around it. PlayEffect
 * picks a pose function for the tool and runs it from 0 to 1 over the tool's delay.
 * UIQuagmire_Grid waits for that before it shows the damage and calls Crumble for the blocks hit.
 * Particles are objects of their own, so they play on after PlayEffect has completed.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Meta;

/// <summary>The effects of a dig, over the blocks: the swing, the drill, the blast, and the crumbs.</summary>
public sealed class UIQuagmireBoosterAnimation : Widget
{
    /// <summary>Shows the tool at work. Completes at the moment of its impact.</summary>
    public async Task PlayEffect(QuagmireBoosterShape tool, GridCell aim, IReadOnlyList<GridCell> targets)
    {
        Image picture = Add(new Image { Size = new Vector2(140), At = UIQuagmireBlocks.CentreOf(aim) });
        picture.Show(ResourcesLoader.GetSprite(AtlasName.Resources, tool.Booster.GetResource()));
        WidgetEffect effect = picture.AddEffect();
        // Squared time makes the tool speed up towards the impact. The pick swings from 60 to -35
        // degrees while it drops from 70 to 26, and the bomb swells from 0.7 to 1.2.
        Action<float> pose = tool.Booster switch
        {
            EQuagmireBooster.Drill => StartDrill(effect, aim, targets, tool.Delay),
            EQuagmireBooster.Bomb => time => (effect.Scale, effect.Rotation) = (new Vector2(0.7f + 0.5f * time * time), 14 * time * MathF.Sin(time * 32)),
            _ => time => (effect.Shift, effect.Rotation) = (new Vector2(-64 + 24 * time, 70 - 44 * time * time), 60 - 95 * time * time),
        };
        pose(0);
        // Linear, because the poses carry their own easing and the drill's sparks are timed for an
        // even pace.
        await Until(Tweens.Count(this, 0, 1, tool.Delay, pose).With(Ease.Linear));

        picture.Destroy();
        if (tool.Booster == EQuagmireBooster.Bomb)
            Blast(aim, targets);
    }

    /// <summary>Crumbs in the block's own colours, more of them when it breaks.</summary>
    public void Crumble(UIQuagmire_Cell cell) =>
        Emit(cell.Pos, EffectLayers.Pieces([cell.Layer.Crumb(cell.Type)], cell.Hp < 1 ? 9 : 4, (3, 8), size: 1.3f, life: 0.7f, fan: 170) with { Area = Vector2.One, IsVital = true });

    /// <summary>
    /// Needs at least one target, ordered along the drill's path, since the first and the last mark
    /// its ends.
    /// </summary>
    private Action<float> StartDrill(WidgetEffect effect, GridCell aim, IReadOnlyList<GridCell> targets, float seconds)
    {
        // The icon's tip points to the upper right.
        const float TipDown = -135;
        Sounds.Play("Mine/Drill");
        // Delays the sparks to keep up with the drill: four targets in 0.8 seconds start at 0,
        // 0.2, 0.4 and 0.6.
        foreach ((int index, GridCell target) in targets.Index())
            Emit(target, EffectLayers.Sparks(6, (4, 9), size: 0.8f) with { Start = seconds * index / targets.Count });

        // The picture already stands at the aim, so the path is given as shifts from there.
        Vector2 top = UIQuagmireBlocks.CentreOf(targets[0]) - UIQuagmireBlocks.CentreOf(aim);
        Vector2 bottom = UIQuagmireBlocks.CentreOf(targets[^1]) - UIQuagmireBlocks.CentreOf(aim);
        return time => (effect.Shift, effect.Rotation) = (Vector2.Lerp(top, bottom, time), TipDown + 6 * MathF.Sin(time * 60));
    }

    private void Blast(GridCell aim, IReadOnlyList<GridCell> targets)
    {
        Sounds.Play("Mine/Bomb");
        // The aimed cell gets the bigger boom, and the ring goes off once for the whole blast.
        foreach (GridCell target in targets)
            Emit(target, EffectLayers.Boom(target == aim ? 2 : 1));
        Emit(aim, EffectLayers.Ring(7, 0.35f));
    }

    private void Emit(GridCell cell, ParticleLayer layer) => Add(new SceneObject("Effect")
    {
        LocalPosition = UIQuagmireBlocks.CentreOf(cell) / PixelsPerUnit,
        Components = [new Particles(layer) { EndsObject = true }],
    });
}
