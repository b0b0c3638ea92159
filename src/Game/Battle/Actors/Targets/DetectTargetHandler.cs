using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Finds an actor's targets a few times a second. Threats come before harmless targets and near ones before far ones;
/// targets behind a wall come last, and a weak threat close by comes first.
/// </summary>
public sealed class DetectTargetHandler : Component, IBatchUpdate
{
    private const float SearchPause = 0.5f;

    /// <summary>The weakest threat is preferred while it is at most this much farther away than the nearest one.</summary>
    private const float WeakBonus = 5;

    private readonly List<Collider> colliders = [];
    private readonly List<ITarget> foundTargets = [];
    private readonly List<ITarget> targetsThreat = [];
    private readonly List<ITarget> targetsNonThreat = [];
    private readonly List<ITarget> tempTargets = [];
    private double searched = double.NegativeInfinity;
    private bool hadTarget;

    /// <summary>
    /// Raised when the first target was found (searching actor, target), and when the last one was lost (target null).
    /// </summary>
    public event Action<ActorBase, ITarget?>? OnTargetFound;

    /// <summary>Searches only for the player's hero.</summary>
    public bool DirectTargetMainActor { get; init; } = true;

    /// <summary>The default is the most that a view shows to one side. A weapon with a shorter reach lowers it.</summary>
    public float DetectRange { get; init; } = 10;

    /// <summary>Skips targets outside the player's view, since shots end at its edge.</summary>
    public bool OnlyInSight { get; init; }

    /// <summary>The layers on which every collider belongs to a target.</summary>
    public int TargetMask { get; init; } = Layers.HeroHitBox;

    /// <summary>Layers that block sight and shots.</summary>
    public int WallMask { get; init; } = Layers.Ground;

    public ECharacterType TargetType { get; init; } = ECharacterType.Player;

    /// <summary>The last search's result, best first.</summary>
    public IReadOnlyList<ITarget> FoundTargets => foundTargets;

    public ITarget? CurrentTarget => foundTargets.Count > 0 ? foundTargets[0] : null;

    private ActorBase CurrentActor => field ??= Get<ActorBase>();

    private float Range => CurrentActor.WeaponHandler?.CurrentWeapon is { } weapon ? MathF.Min(weapon.GetRange(), DetectRange) : DetectRange;

    /// <summary>The target at that index, or the last one if there are fewer.</summary>
    public ITarget? GetTarget(int index) => foundTargets.Count > 0 ? foundTargets[Math.Min(index, foundTargets.Count - 1)] : null;

    public void BatchUpdate() => Search();

    public void BatchFixedUpdate()
    {
    }

    public void Search()
    {
        if (Clock.Now - searched <= SearchPause && CurrentTarget is null or { IsDead: false, CanFocusOn: true })
            return;

        searched = Clock.Now;
        FindTargets();

        if (hadTarget == (CurrentTarget != null))
            return;

        hadTarget = !hadTarget;
        Listeners.Call(OnTargetFound, CurrentActor, CurrentTarget);
    }

    protected override void OnEnabled() =>
        UpdateSlicer.Instance?.RegisterSlicedUpdate(this, UpdateSlicer.UpdateMode.Auto, UpdateSlicer.UpdateMode.None);

    protected override void OnDisabled()
    {
        UpdateSlicer.Instance?.DeregisterSlicedUpdate(this);
        foundTargets.Clear();
    }

    private void FindTargets()
    {
        foundTargets.Clear();
        targetsThreat.Clear();
        targetsNonThreat.Clear();
        tempTargets.Clear();

        Vector2 middle = CurrentActor.GetMidPos();
        if (DirectTargetMainActor)
        {
            if (GameController.Instance?.GetMainActor() is { } hero && Vector2.Distance(middle, hero.GetMidPos()) < DetectRange)
                Sort(hero, middle);
        }
        else
        {
            Physics.OverlapCircle(CurrentActor.WeaponHandler?.GetCurrentAttackPoint().Position ?? middle, Range, colliders, TargetMask);
            foreach (Collider collider in colliders)
                if (collider.Object.FindAbove<ITarget>() is { } target)
                    Sort(target, middle);
        }

        if (FindWeak(middle) is { } weak)
            foundTargets.Add(weak);
        foundTargets.AddRange(targetsThreat);
        foundTargets.AddRange(targetsNonThreat);
        if (foundTargets.Count == 0)
            foundTargets.AddRange(tempTargets);
    }

    private void Sort(ITarget target, Vector2 middle)
    {
        if (!IsValid(target))
            return;

        Vector2 offset = middle - target.GetMidPos();
        if (Physics.Ray(target.GetMidPos(), offset, WallMask) != null)
        {
            tempTargets.Add(target);
            return;
        }

        List<ITarget> list = target.IsThreat ? targetsThreat : targetsNonThreat;
        int place = list.Count;
        while (place > 0 && Distance(list[place - 1], middle) > Distance(target, middle))
            place--;
        list.Insert(place, target);
    }

    private bool IsValid(ITarget target)
    {
        if (target == CurrentActor || target.IsDead || !target.CanFocusOn || (target.GetCharacterType() & TargetType) == 0)
            return false;
        if (OnlyInSight && !Camera.Main.Area.Contains(target.GetMidPos()))
            return false;

        return target is not ActorBase actor
            || (!actor.Tagger.HasTag(ETag.Immune) && (actor.IsActivated || actor.Tagger.HasTag(ETag.Stun)));
    }

    private ITarget? FindWeak(Vector2 middle)
    {
        ITarget? weakest = null;
        foreach (ITarget threat in targetsThreat)
            if (weakest == null || threat.GetHealthPoint() < weakest.GetHealthPoint())
                weakest = threat;

        return weakest != null && weakest != targetsThreat[0]
            && weakest.GetHealthPoint() < CurrentActor.GetHealthPoint()
            && Distance(weakest, middle) < Distance(targetsThreat[0], middle) + WeakBonus
            ? weakest
            : null;
    }

    private static float Distance(ITarget target, Vector2 from) => Vector2.Distance(target.GetPosition(), from);
}
