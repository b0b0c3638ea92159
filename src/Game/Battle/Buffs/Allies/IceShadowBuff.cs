using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>After each cooldown, raises a double of the hero that fights with the hero's gun for a while.</summary>
public sealed class IceShadowBuff : AllyBuff
{
    /// <summary>Seconds that a new shadow stands still. Its lifetime starts after them.</summary>
    private const float ActivationSeconds = 1;

    private const float Aside = 1;
    private const float HalfWidth = 0.4f;

    private readonly ValueConfigSearch damageMultiplier = new("Buff_IceShadow_DamageMultiplier", 0.15f);
    private readonly ValueConfigSearch fireRateMultiplier = new("Buff_IceShadow_FireRateMultiplier", 0.8f);
    private readonly ValueConfigSearch duration = new("Buff_IceShadow_Duration", 8);
    private readonly ValueConfigSearch maxShadow = new("Buff_IceShadow_MaxShadow", 2);
    private readonly List<ShadowTimer> shadows = [];

    protected override float RetrySeconds => 2;

    protected override bool TryAct()
    {
        if (shadows.Count >= maxShadow.IntValue || Caster is not PlayerController { Outfit: { } outfit } hero)
            return false;

        shadows.Add(new ShadowTimer(PrepareShadow(hero, outfit), GameTime.Now + ActivationSeconds));
        return true;
    }

    protected override void OnGameClear()
    {
        base.OnGameClear();
        ClearShadow();
    }

    protected override void OnDisabled() => ClearShadow();

    protected override void OnFixedUpdate(float step)
    {
        for (int i = shadows.Count - 1; i >= 0; i--)
        {
            (Character shadow, double activeFrom) = shadows[i];

            if (!shadow.IsAlive || GameTime.Now >= activeFrom + duration.IntValue)
                Vanish(i);
            else if (!shadow.IsActivated && GameTime.Now >= activeFrom)
                shadow.StartBehaviours();
        }
    }

    private static void Remove(Character shadow)
    {
        shadow.PassiveEngine.RemovePassives();
        shadow.Object.Destroy();
    }

    private Character PrepareShadow(PlayerController hero, HeroOutfit outfit)
    {
        Character shadow = GameObjectSpawner.Get<Character>(HeroTemplates.ShadowAddressOf(hero.Hero));
        HeroOutfitter.PrepareShadow(shadow, outfit);
        shadow.Stats.AddModifier(StatKey.Dmg, new StatModifier(EStatMod.FlatMul, damageMultiplier.FloatValue * Stacks), this);
        shadow.Stats.AddModifier(StatKey.FireRate, new StatModifier(EStatMod.FlatMul, fireRateMultiplier.FloatValue), this);

        bool isWallInTheWay = Physics.Ray(hero.GetMidPos(), new Vector2(-Aside - HalfWidth, 0), Layers.Ground | Layers.Barrier) != null;
        shadow.SetPosition(hero.Position - new Vector2(isWallInTheWay ? 0 : Aside, 0));
        shadow.SetFacing(hero.GetFacingDirection());
        shadow.SetActive(true);
        GameObjectSpawner.Get<EffectAbstract>(CardEffects.ShadowAppear).Active(shadow.Position).SetParent(shadow.Object);
        return shadow;
    }

    private void Vanish(int index)
    {
        Character shadow = shadows[index].Shadow;
        shadows.RemoveAt(index);
        GameObjectSpawner.Get<EffectAbstract>(CardEffects.HailShatter).Active(shadow.GetMidPos());
        Remove(shadow);
    }

    private void ClearShadow()
    {
        shadows.ForEach(static timer => Remove(timer.Shadow));
        shadows.Clear();
    }

    private readonly record struct ShadowTimer(Character Shadow, double ActiveFrom);
}
