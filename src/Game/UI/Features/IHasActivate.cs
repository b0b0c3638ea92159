namespace Game.UI;

/// <summary>Decides whether an unlocked feature is on offer now. An event between two seasons, for example, is not.</summary>
public interface IHasActivate
{
    bool HasActive();
}
