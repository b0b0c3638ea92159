namespace Game.Battle;

/// <summary>
/// Gives each shot of an actor the marks of two cards at most, so that it can still be seen what flies there. The cards take
/// turns, so that all of them show.
/// </summary>
internal sealed class ShotMarkTurns : Component
{
    private const int PerShot = 2;

    private readonly List<ShotMarks> marks = [];
    private int next;

    public static ShotMarkTurns Of(ActorBase shooter) => shooter.Object.Find<ShotMarkTurns>() ?? shooter.Object.Add(new ShotMarkTurns());

    public void Add(ShotMarks mark) => marks.Add(mark);

    public void Remove(ShotMarks mark) => marks.Remove(mark);

    protected override void OnEnabled() => Listen(EventKey.PreFire, (shooter, bullet, _) =>
    {
        if (bullet == null || shooter.Object != Object)
            return;

        for (int i = 0; i < Math.Min(PerShot, marks.Count); i++)
        {
            next = (next + 1) % marks.Count;
            marks[next].Mark(bullet);
        }
    });
}
