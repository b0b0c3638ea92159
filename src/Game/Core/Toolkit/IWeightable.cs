namespace Game.Core;

/// <summary>An entry of a weighted random draw. Entries with a weight of 0 or less are never drawn.</summary>
public interface IWeightable
{
    float Weight { get; }
}

/// <summary>An entry with a weight for a second kind of draw.</summary>
public interface IWeightSecondTable
{
    float Weight2 { get; }
}
