/*
 * Hands out scene objects by address and takes them back by pool type. Addresses that Templates
 * marks as reused go through CopyPool; others are created anew and listed in actors. Clear and
 * Destroy therefore have to deal with both, and find the pooled addresses through kinds, which Get
 * and Prepare fill.
 */
using System.Numerics;

namespace Game.Core;

/// <summary>Tracks the objects created for one host's battle, by address and pool type.</summary>
internal sealed class BattleThings
{
    private readonly Templates templates;
    private readonly CopyPool copies;
    /// <summary>
    /// The first pool type asked for an address sticks until Destroy removes the entry.
    /// </summary>
    private readonly Dictionary<string, EPool> kinds = [];
    private readonly List<(EPool Kind, SceneObject Actor)> actors = [];
    /// <summary>
    /// Scratch list for PlacesOf, emptied at each use.
    /// </summary>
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
        // Handed out inactive, so the caller has to switch it on.
        actor.SetActive(false);
        // Drops actors that were destroyed elsewhere, so the list does not keep growing.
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
        // Read before anything is given back, as only objects in use have a place to show.
        Vector2[] places = useEffect ? PlacesOf(kind) : [];

        foreach (string address in AddressesOf(kind))
            copies.GiveBackAll(address);

        DestroyActors(kind);

        // Shown last, as these effects may belong to the pool that was just cleared.
        foreach (Vector2 place in places)
            Get(GameObjectSpawner.DisableEffect, EPool.Temporary).Get<EffectAbstract>().Active(place);
    }

    public void Destroy(EPool kind)
    {
        foreach (string address in AddressesOf(kind))
        {
            copies.Clear(address);
            // Allowed inside the loop because AddressesOf returns a copy.
            kinds.Remove(address);
        }

        DestroyActors(kind);
    }

    private EPool KindOf(string address, EPool wanted) => kinds.TryAdd(address, wanted) ? wanted : kinds[address];

    private string[] AddressesOf(EPool kind) => [.. from entry in kinds where entry.Value == kind select entry.Key];

    private Vector2[] PlacesOf(EPool kind)
    {
        found.Clear();
        foreach (string address in AddressesOf(kind))
            copies.FindInUse(address, found);

        found.AddRange(from one in actors where one.Kind == kind && one.Actor.IsActiveInScene select one.Actor);
        return [.. found.Select(one => one.Position)];
    }

    private void DestroyActors(EPool kind)
    {
        // Walks a copy, so the list may change while actors are destroyed.
        foreach ((EPool actorKind, SceneObject actor) in actors.ToArray())
        {
            if (actorKind == kind)
                actor.Destroy();
        }

        actors.RemoveAll(static one => !one.Actor.IsAlive);
    }
}
