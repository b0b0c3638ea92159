using Game.Data;
using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// Keeps the hero's maximum health at what the last curse has left, also between curses. When the caster or the hero dies, or the
/// battle ends, running curses stop and the maximum follows the hero's stat again.
/// </summary>
public sealed class CursedHealth(ActorBase hero) : Component
{
    private readonly List<TheWeakenedCurseObject> curses = [];
    private ActorBase? caster;

    /// <summary>The health that running curses will give back.</summary>
    public float Withheld { get; private set; }

    public bool IsCapped => caster != null;

    /// <summary>The maximum without a curse.</summary>
    public float FullHealth => (int)hero.GetStatValue(StatKey.Hp);

    private HealthHandler Health => hero.HealthHandler!;

    /// <summary>Adds the component and its picture at a hero's first curse.</summary>
    public static CursedHealth Of(ActorBase hero)
    {
        if (hero.Find<CursedHealth>() is { } known)
            return known;

        CursedHealth health = hero.Object.Add(new CursedHealth(hero));
        hero.Object.Add(new CurseGraphic(hero, health) { DrawLayer = DrawLayers.Hero, Order = 10 });
        return health;
    }

    /// <summary>Lowers health and maximum by a share of the present health, and returns the amount. It never kills.</summary>
    public float Take(float share, TheWeakenedCurseObject curse, ActorBase by)
    {
        float health = Health.GetHealth();
        float amount = Math.Clamp(health * share, 0, MathF.Max(health - 1, 0));

        caster = by;
        curses.Add(curse);
        Withheld += amount;
        SetHealthAndMaximum(health - amount);
        return amount;
    }

    /// <summary>Raises the health by what a curse has taken, and makes that the maximum. A dead hero gets nothing.</summary>
    public void GiveBack(float amount, TheWeakenedCurseObject curse)
    {
        curses.Remove(curse);
        Withheld = curses.Count == 0 ? 0 : Withheld - amount;
        if (!hero.IsDead && !Health.IsDepleted)
            SetHealthAndMaximum(MathF.Min(Health.GetHealth() + amount, FullHealth));
    }

    protected override void OnDisabled() => Lift();

    protected override void OnUpdate(float delta)
    {
        if (caster is { IsDead: true } or { IsAlive: false } || hero.IsDead || GameController.Instance is { IsFinished: true })
            Lift();
    }

    private void Lift()
    {
        if (caster == null)
            return;

        foreach (TheWeakenedCurseObject curse in curses.ToArray())
        {
            curse.Stop();
            curse.Object.SetActive(false);
        }

        caster = null;
        Health.SetMaxHealth(FullHealth);
        Health.RaiseUpdate();
    }

    private void SetHealthAndMaximum(float points)
    {
        Health.SetMaxHealth(points);
        Health.SetHealthForce(points);
        Health.RaiseUpdate();
    }
}
