using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Reads configuration values for an actor, and changes its stats for a while.</summary>
public static class ActorValues
{
    extension(ValueConfigSearch value)
    {
        /// <summary>The number in the actor's own row: "{0}" in the key stands for its template id.</summary>
        public float For(ActorBase actor) => value.For(actor.Object);

        /// <inheritdoc cref="For"/>
        public int IntFor(ActorBase actor) => value.BoundTo(actor.Object).IntValue;

        /// <summary>A row of the form "a;b"; zero for anything else.</summary>
        public Vector2 PairFor(ActorBase actor) => value.BoundTo(actor.Object).Vector2Value;

        /// <summary>A row of the form "a;b;c", with any number of values.</summary>
        public IReadOnlyList<float> ListFor(ActorBase actor) => value.BoundTo(actor.Object).FloatsArray;

        /// <summary>The number, or for a row "a;b" a random number between the two.</summary>
        public float DrawFor(ActorBase actor) =>
            value.PairFor(actor) is var range && range != Vector2.Zero ? Dice.Range(range.X, range.Y) : value.FloatValue;
    }

    extension(IStatGroup stats)
    {
        /// <summary>Adds a modifier until the handle is disposed. A stat that the group lacks is left alone.</summary>
        public IDisposable Modify(StatKey key, EStatMod type, float value, object source)
        {
            Stat? stat = stats.GetStat(key);
            StatModifier modifier = new(type, value, source);
            stat?.AddModifier(modifier);
            return new DisposeAction(() => stat?.RemoveModifier(modifier));
        }

        /// <summary>
        /// Removes all modifiers of a source and notifies the listeners of the stats that this changes. The plain removal is silent, and
        /// speed, jumps and maximum health follow their stats by listeners.
        /// </summary>
        public void EndModifiersOf(object source)
        {
            foreach (Stat stat in stats.GetAllStat().Values)
            {
                float before = stat.Value;
                stat.RemoveAllModifiersFromSource(source);
                if (stat.Value != before)
                    stat.InvokeListeners();
            }
        }
    }
}
