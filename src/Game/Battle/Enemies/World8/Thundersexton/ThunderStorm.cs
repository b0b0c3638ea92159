using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Slows the hero and strengthens its caster's hits. The storm itself holds both effects, so they end however it ends.</summary>
public sealed class ThunderStorm : CharacterObjectBase
{
    public const string Address = "BossObject/ThunderStorm";

    private double risenAt;
    private float duration;

    /// <summary>The hero whom it slows.</summary>
    public ActorBase? Victim { get; private set; }

    /// <summary>Seconds since it rose or until it ends, whichever is less.</summary>
    public float SecondsFromEdge => (float)Math.Min(Clock.Now - risenAt, risenAt + duration - Clock.Now);

    public static SceneObject Create() => new()
    {
        Components = [new ThunderStorm(), new AutoDestroyObject(), new StormGloom { DrawLayer = DrawLayers.Veil }, new StormMarks { DrawLayer = DrawLayers.Hero + 1 }],
        Children = [new SceneObject("Weather") { Components = [new WeatherGraphic(EWeather.Rain), new WeatherGraphic(EWeather.Lightning)] }],
    };

    /// <param name="speedMod">The share that is added to the hero's speed.</param>
    /// <param name="dmgIncrease">The share that is added to each hit of the caster.</param>
    public void Rise(ActorBase? hero, float seconds, float speedMod, float dmgIncrease)
    {
        ActorBase caster = Caster!;

        (Victim, risenAt, duration) = (hero, Clock.Now, seconds);
        Get<AutoDestroyObject>().SetDuration(seconds);
        Play();

        hero?.Stats.GetStat(StatKey.SpeedMove)?.AddModifier(new StatModifier(EStatMod.PercentAdd, speedMod, caster));
        Undo(() => hero?.Stats.EndModifiersOf(caster));
        Listen(EventKey.BeforeHit, (attacker, _, hit) =>
        {
            if (attacker == caster)
                hit.AddModifier(new StatModifier(EStatMod.PercentAdd, dmgIncrease));
        });
    }
}
