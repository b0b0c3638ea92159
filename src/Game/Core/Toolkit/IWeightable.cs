namespace Game.Core;

/// <summary>An entry of a weighted random draw. A weight of 0 or less is never drawn.</summary>
public interface IWeightable
{
    float Weight { get; }
}

/// <summary>Has another weight in a second kind of draw.</summary>
public interface IWeightSecondTable
{
    float Weight2 { get; }
}
