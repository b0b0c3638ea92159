using System.Numerics;

namespace Game.Core;

/// <summary>
/// Makes everything that comes and goes in a battle. A thing is handed out inactive: the caller places it and switches it
/// on. Small things are used again, and switching one off gives it back; an actor is new each time, and hiding it changes
/// nothing.
/// </summary>
public static class GameObjectSpawner
{
    /// <summary>Shown where something was taken away.</summary>
    public const string DisableEffect = "DisableEffect";

    private static BattleThings Things => Host.Current.GetOrAdd<BattleThings>();

    /// <param name="poolType">Counts when the address is asked for the first time.</param>
    public static SceneObject Get(string address, EPool poolType = EPool.Temporary) => Things.Get(address, poolType);

    /// <summary>The same, as one of its components.</summary>
    public static T Get<T>(string address, EPool poolType = EPool.Temporary) where T : class =>
        Things.Get(address, poolType).Get<T>();

    /// <summary>Makes copies ahead, so that the first is as quick as the second.</summary>
    public static void Preloader(string address, EPool poolType = EPool.Temporary, int count = 1) =>
        Things.Prepare(address, poolType, count);

    /// <summary>Takes back whatever was handed out.</summary>
    public static void ClearAll()
    {
        foreach (EPool kind in Enum.GetValues<EPool>())
            Things.Clear(kind, useEffect: false);
    }

    /// <param name="useEffect">Shows a small effect where each thing was.</param>
    public static void ClearPool(EPool poolType, bool useEffect) => Things.Clear(poolType, useEffect);

    /// <summary>Destroys all copies; those for the whole battle only if everything goes.</summary>
    public static void Destroy(bool everything)
    {
        foreach (EPool kind in Enum.GetValues<EPool>())
        {
            if (everything || kind != EPool.Pernament)
                Things.Destroy(kind);
        }
    }

    /// <summary>Knows what was made for the battle of one host.</summary>
    private sealed class BattleThings
    {
        private readonly Templates templates;
        private readonly CopyPool copies;
        private readonly Dictionary<string, EPool> kinds = [];
        private readonly List<(EPool Kind, SceneObject Actor)> actors = [];
        private readonly List<SceneObject> found = [];

        public BattleThings(Templates templates, CopyPool copies)
        {
            this.templates = templates;
            this.copies = copies;
            Scenes.Changing += () => GameObjectSpawner.Destroy(everything: true);
        }

        public SceneObject Get(string address, EPool kind)
        {
            kind = KindOf(address, kind);

            if (templates.IsReused(address))
                return copies.Take(address);

            SceneObject actor = templates.Create(address);
            actor.SetActive(false);
            actors.RemoveAll(static one => !one.Actor.IsAlive);
            actors.Add((kind, actor));
            return Scenes.Current.Add(actor);
        }

        public void Prepare(string address, EPool kind, int count)
        {
            KindOf(address, kind);

            if (templates.IsReused(address))
                copies.Prepare(address, count);
        }

        public void Clear(EPool kind, bool useEffect)
        {
            foreach (string address in AddressesOf(kind))
            {
                found.Clear();

                if (useEffect)
                    copies.FindInUse(address, found);

                copies.GiveBackAll(address);

                foreach (SceneObject copy in found)
                    ShowEffect(copy.Position);
            }

            DestroyActors(kind, useEffect);
        }

        public void Destroy(EPool kind)
        {
            foreach (string address in AddressesOf(kind))
            {
                copies.Clear(address);
                kinds.Remove(address);
            }

            DestroyActors(kind, useEffect: false);
        }

        private EPool KindOf(string address, EPool wanted) => kinds.TryAdd(address, wanted) ? wanted : kinds[address];

        private string[] AddressesOf(EPool kind) => [.. from entry in kinds where entry.Value == kind select entry.Key];

        private void DestroyActors(EPool kind, bool useEffect)
        {
            foreach (SceneObject actor in actors.Where(one => one.Kind == kind).Select(one => one.Actor).ToArray())
            {
                if (useEffect && actor.IsActiveInScene)
                    ShowEffect(actor.Position);

                actor.Destroy();
            }

            actors.RemoveAll(one => one.Kind == kind);
        }

        private void ShowEffect(Vector2 position) => Get(DisableEffect, EPool.Temporary).Get<EffectAbstract>().Active(position);
    }
}
