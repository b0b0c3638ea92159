using Game.UI;

namespace Play;

/// <summary>What a player does in one feature of the game. It is checked on the home screen after each run.</summary>
/// <param name="name">The source in the <see cref="Ledger"/>.</param>
public abstract class Habit(string name)
{
    public string Name => name;

    public abstract bool IsDue(Visit visit);

    /// <summary>Begins on the home screen, and may end anywhere.</summary>
    public abstract void Do(Visit visit);
}

/// <summary>A habit that begins with a button of the home screen, whenever that shows its red dot.</summary>
public abstract class DotHabit<T>(string name, string button) : Habit(name) where T : Panel
{
    public override bool IsDue(Visit visit) => Menus.HasDot(button);

    public override void Do(Visit visit)
    {
        if (visit.Menus.Open<T>(button) is { } screen)
            Use(visit, screen);
    }

    protected abstract void Use(Visit visit, T screen);
}
