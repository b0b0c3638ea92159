namespace Game.UI;

/// <summary>Tells whether an unlocked feature is on offer right now: an event, for example, between two seasons is not.</summary>
public interface IHasActivate
{
    bool HasActive();
}
