/*
 * Tracks whether armour holds by listening to the character's health handler, whose OnArmorBroke
 * event ends Active.
 */
namespace Game.Battle;

public interface IArmorHandler
{
    void Break();

    void GetHit();

    void SetUp(Character character);
}

/// <summary>Knows whether an actor's armour still holds.</summary>
public sealed class ArmorHandler : IArmorHandler
{
    private HealthHandler? health;

    public Character? Character { get; private set; }

    public bool Active { get; private set; }

    public void SetUp(Character character)
    {
        // Lets go of the former character first, or its breaking armour would still switch off the
        // new one's.
        health?.OnArmorBroke -= Break;
        Character = character;
        health = character.HealthHandler;
        health?.OnArmorBroke += Break;
        Active = true;
    }

    public void Break() => Active = false;

    public void GetHit()
    {
    }
}
