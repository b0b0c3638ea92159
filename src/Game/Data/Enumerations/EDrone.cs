namespace Game.Data;

/// <summary>The kinds of drone.</summary>
public enum EDrone
{
    Bazooka = 0,
    Gatling = 1,
    Time = 2,
    Heal = 3,
    Speed = 4,
}
