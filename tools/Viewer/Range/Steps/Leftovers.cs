/*
 * Writes the state of a battle, a caster and the hero as lines of text, which SkillTrial collects
 * before a disturbed cast and again afterwards. It reports the lines that are new, so a changed
 * value shows up as a line not seen before, while a line that merely disappears goes unreported. A
 * fact belongs here only if it should return to its old value; what may differ has to be rounded
 * to a yes or no.
 */
using System.Reflection;
using Engine;
using Game.Battle;
using Game.Data;

namespace Viewer;

/// <summary>Describes all that a cast could leave behind, one fact a line, so that before and after can be compared.</summary>
internal static class Leftovers
{
    /// <summary>No room is this high; a teleporting caster waits above it.</summary>
    private const float AboveTheRoom = 30;

    /// <summary>Pooled objects, listeners on the bus and the time scale.</summary>
    public static IEnumerable<string> InBattle()
    {
        // Zero counts give no line. A count that goes from 1 to 2 gives the new line "2 of ..."
        // and is reported, but one that falls to zero is not.
        CopyPool copies = Host.Current.Copies;
        return
        [
            $"time scale {GameTime.TIME_SCALE}",
            .. from address in copies.Addresses
               where copies.CountInUse(address) > 0
               select $"{copies.CountInUse(address)} of {address}",
            .. from key in Messenger.Listeners where key.Listeners > 0 select $"{key.Listeners} listeners of {key.Event}",
        ];
    }

    /// <summary>Its body, locks, flags, stats and listeners.</summary>
    public static IEnumerable<string> OnCaster(Character caster)
    {
        // The exact position would differ after nearly any cast, so only a height between -1 and
        // 30 is noted. The speed test allows 0.01 for rounding. Locks are found by reflection, so
        // a new SharedLock property of ActorLocks is covered without a change here.
        Body body = caster.GetBody();
        return
        [
            $"body {body.Kind}, gravity {body.GravityFactor}",
            $"in the room {caster.Position.Y is > -1 and < AboveTheRoom}",
            $"activated {caster.IsActivated}",
            $"can be aimed at {caster.CanFocusOn}",
            $"vulnerable {caster.IsVulnerable}",
            $"silent {caster.IsSilent}",
            $"shown {caster.AnimationHandler?.Anim?.IsEnabled}",
            $"speed factor {caster.MoveHandler?.SpeedMultiply}",
            $"faster than it runs {caster.MoveHandler?.CurrentMove.Length() > caster.GetStatValue(StatKey.SpeedMove) + 0.01f}",
            $"firing {caster.AttackHandler is { CanTrigger: true } or { IsBusy: true }}",
            $"skills locked {caster.SkillEngine.Lock}, busy {caster.SkillEngine.IsBusy}",
            $"tags {string.Join(' ', Enum.GetValues<ETag>().Where(caster.Tagger.HasTag))}",
            $"{caster.Stats.GetAllStat().Values.Sum(stat => stat.AttributeModifiers.Count)} stat modifiers",
            .. from property in typeof(ActorLocks).GetProperties()
               where property.GetValue(caster.Locks) is SharedLock { IsHeld: true }
               select $"lock on {property.Name}",
            .. from part in new Component?[] { caster, caster.MoveHandler, caster.AnimationHandler, caster.AttackHandler, caster.Sensor }
               where part != null
               select $"{CountListeners(part, part.GetType())} listeners of {part.GetType().Name}",
        ];
    }

    /// <summary>What the hero must bring into the next room unchanged.</summary>
    public static IEnumerable<string> OnHero(Character hero) =>
    [
        $"the hero with a speed of {hero.GetStatValue(StatKey.SpeedMove)}",
        $"the hero with a maximum of {hero.HealthHandler!.GetMaxHP()}",
        $"the hero with {hero.Stats.GetAllStat().Values.Sum(stat => stat.AttributeModifiers.Count)} stat modifiers",
    ];

    /// <summary>
    /// An event declared without accessors keeps its delegate in a private field of the same name,
    /// which is read here. Reflection does not return a base class's private fields, so each type
    /// in the chain is searched for itself. Events without listeners or without such a field add
    /// nothing.
    /// </summary>
    private static int CountListeners(Component part, Type? type) => type == null
        ? 0
        : CountListeners(part, type.BaseType) + type.GetEvents(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .Select(raised => type.GetField(raised.Name, BindingFlags.Instance | BindingFlags.NonPublic)?.GetValue(part))
            .OfType<Delegate>()
            .Sum(listeners => listeners.GetInvocationList().Length);
}
